namespace Vantor;

/// <summary>A scroll that waits for its screen to be shown.</summary>
/// <param name="targetId">A card's or a product's id.</param>
public readonly record struct PendingAutoScrollParameters(string targetId, AutoScrollParameters parameters, Action? onComplete);
