using Tessaro.Engine;

namespace Vantor;

/// <summary>How the two tags of a card look for one rarity.</summary>
[Authored]
public sealed class CardRarityParameter
{
    [Authored]
    public string rarityID { get; private set; } = null!;

    [Authored]
    public Colour rarityLabelColor { get; private set; }

    [Authored]
    public Colour rarityLabelBackgroundColor { get; private set; }

    [Authored]
    public float rarityContainerXPosition { get; private set; }

    [Authored]
    public float cardTypeContainerXPosition { get; private set; }
}
