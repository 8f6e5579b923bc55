using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A section of the new-cards dialog that shows tiles.</summary>
public abstract class FtueCardTileSection : GenericDialogSectionBase
{
    public void InitCard(string cardId, Transform parent, ScreenServices services)
    {
        var (currencies, views) = (services.currencyManager, services.viewDataManager);
        var isCard = currencies.IsVantorCurrency(cardId);
        var tile = lifetime.AddView<CardView>(
            services.viewManager,
            isCard ? views.OfCard(cardId) : views.OfCurrency(cardId),
            parent
        );
        if (isCard)
            tile.InitForCardUnlock(currencies.GetVantorCurrency(cardId), services);
        else
            tile.InitForFtueNewCurrrency(views.OfCurrency(cardId), currencies.GetCurrencyAmount(cardId));

        AddLayering(tile);
    }

    /// <summary>The dialog's layers carry the tile above its panel.</summary>
    public void AddLayering(CardView tile) => tile.FlattenOntoLayerable(_layerableElements);
}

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

[Authored]
public sealed class FtueNewCardsSectionData : ViewDataTemplate
{
    /// <summary>The scheme card that every player starts with.</summary>
    [Authored]
    public string schemeCardId { get; private set; } = null!;

    /// <summary>The gang card that every player starts with.</summary>
    [Authored]
    public string gangCardId { get; private set; } = null!;

    [Authored("schemeCardLocId")]
    public LocalizableString localizedSchemeCard { get; private set; } = null!;

    [Authored("gangCardLocId")]
    public LocalizableString localizedGangCard { get; private set; } = null!;
}
