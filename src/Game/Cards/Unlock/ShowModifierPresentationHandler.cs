namespace Vantor;

/// <summary>A card's effect is about to be shown on the schemes.</summary>
public delegate void ShowModifierPresentationHandler();
