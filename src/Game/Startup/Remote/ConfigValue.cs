namespace Vantor;

/// <summary>The value of a remote parameter.</summary>
/// <param name="IsRemote">False for the game's own default, and for the empty value of an unknown parameter.</param>
public readonly record struct ConfigValue(string Text, bool IsRemote);
