using Tessaro.Engine;

namespace Vantor;

/// <summary>How an event's title screen looks, for a start that hasn't loaded anything yet.</summary>
public readonly record struct EventLoadCache(string displayName, string tip, Colour spriteTint, Colour textTint);
