namespace Vantor;

/// <summary>The store screen, offers and videos.</summary>
public sealed partial class ScreenController { }
