namespace Vantor;

/// <summary>A multiplier of the income, and how long it still runs.</summary>
public readonly record struct ActiveModifier(double Value, long DurationInMilliseconds);
