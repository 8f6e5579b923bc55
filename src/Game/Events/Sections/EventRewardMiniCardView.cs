using Tessaro.Engine;

namespace Vantor;

/// <summary>One prize as a small tile: a card, or an amount of money.</summary>
public sealed class EventRewardMiniCardView : HideableView, IPageable
{
    [Authored]
    private Sprite cardBackground = null!;

    [Authored]
    private Sprite entitySprite = null!;

    [Authored]
    private Sprite currencySprite = null!;

    [Authored]
    private Sprite schemeSprite = null!;

    /// <summary>Lies behind a card's picture.</summary>
    [Authored]
    private Sprite darkenTint = null!;

    public event Action<VantorCurrency?, CardViewData>? onPress;

    public event Action<EventRewardMiniCardView, CardViewData>? onTooltipPress;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    /// <summary>Null for money.</summary>
    public CardViewData? look { get; private set; }

    public bool isCard { get; private set; }

    public bool isNew { get; private set; }

    /// <summary>Goes by the names that the server sends, since the content being played may not know the card.</summary>
    /// <returns>False for a card of an unknown rarity.</returns>
    public bool TryInit(CachedEventReward reward, ScreenServices services)
    {
        var views = services.viewDataManager;
        if (!reward.isCard)
        {
            var money = views.GetOrCreate<CurrencyViewData>(reward.currencyId, reward.assetName, overrideInEvent: false);
            Init(null, null, null, money.sprite, money.miniCardNoShadowBGSprite, null, isCard: false, isNew: false);
            HideDarkenTint();
            return true;
        }

        if (!services.dataManager.HasData<VantorRarityData>(reward.rarityId))
            return false;

        var card = views.GetOrCreate<CardViewData>(reward.currencyId, reward.assetName, overrideInEvent: false);
        var frame = views.OfRarity(reward.rarityId).miniCardNoShadowPanelBGSprite;
        var isNew = reward.isNew && !services.currencyManager.IsUnlocked(reward.currencyId);
        Init(null, card, card.spriteSmall, null, frame, SchemeOf(reward, services)?.spriteSmall, isCard: true, isNew);
        return true;
    }

    public void Init(
        VantorCurrency? currency,
        CardViewData? cardViewData,
        Picture? characterSprite,
        Picture? currencySprite,
        Picture? panelBGSprite,
        Picture? schemeSprite,
        bool isCard,
        bool isNew
    )
    {
        (this.isCard, this.isNew, cardBackground.Picture) = (isCard, isNew, panelBGSprite);
        Fill(entitySprite, characterSprite);
        Fill(this.currencySprite, characterSprite is null ? currencySprite : null);
        Fill(this.schemeSprite, schemeSprite);
        look = cardViewData;
        button.Enabled = cardViewData is not null;
        if (cardViewData is null)
            return;

        button.onClick += () =>
        {
            onPress?.Invoke(currency, cardViewData);
            onTooltipPress?.Invoke(this, cardViewData);
        };
    }

    public void ShiftAbove(ILayerable other) => _layerableElements.ShiftOrdersAbove(other);

    public void HideDarkenTint() => darkenTint.Colour = Colour.Clear;

    private static void Fill(Sprite sprite, Picture? picture) =>
        (sprite.Picture, sprite.Object.IsActiveSelf) = (picture, picture is not null);

    private static CardViewData? SchemeOf(CachedEventReward reward, ScreenServices services)
    {
        if (reward is { associatedSchemeCurrencyId: { Length: > 0 } id, associatedSchemeCurrencyAssetName: { Length: > 0 } art })
            return services.viewDataManager.GetOrCreate<CardViewData>(id, art, overrideInEvent: false);

        return services.currencyManager.FindCard(reward.currencyId) is { } card
            ? services.GetAssociatedSchemeViewData(card)
            : null;
    }
}

[Authored]
public sealed class EventRewardMiniCardViewData : ViewDataTemplate;
