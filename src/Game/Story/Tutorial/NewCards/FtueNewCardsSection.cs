using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme card with a gang card beside it.</summary>
public sealed class FtueNewCardsSection : FtueCardTileSection
{
    [Authored]
    private Label schemeCardLabel = null!;

    [Authored]
    private Label gangCardLabel = null!;

    [Authored]
    private Transform schemeCardContainer = null!;

    [Authored]
    private Transform gangCardContainer = null!;

    public void Init(FtueNewCardsSectionData data, ScreenServices services)
    {
        (schemeCardLabel.Text, gangCardLabel.Text) = (data.localizedSchemeCard, data.localizedGangCard);
        InitCard(data.schemeCardId, schemeCardContainer, services);
        InitCard(data.gangCardId, gangCardContainer, services);
    }
}
