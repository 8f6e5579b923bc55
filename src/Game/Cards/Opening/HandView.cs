namespace Vantor;

/// <summary>A hand that taps on its parent's place.</summary>
public sealed class HandView : ViewTemplate;
