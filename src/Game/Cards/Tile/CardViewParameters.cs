using Tessaro.Engine;

namespace Vantor;

/// <summary>The tags of the card tile, also while it is locked.</summary>
[Authored]
public sealed class CardViewParameters : CardTagParameters
{
    [Authored]
    public Colour rarityLabelBackgroundLockedColor { get; private set; }

    [Authored]
    public Colour rarityLabelLockedColor { get; private set; }

    [Authored]
    public Colour typeLabelBackgroundLockedColor { get; private set; }

    [Authored]
    public Colour typeLabelLockedColor { get; private set; }
}
