using Tessaro.Engine;

namespace Vantor;

/// <summary>Where one character of a scheme stands.</summary>
[Authored]
public sealed class CharacterSlotLayer
{
    [Authored]
    public Transform characterSlot { get; private set; } = null!;

    [Authored, Layer]
    public int sortingLayer { get; private set; }
}
