using Tessaro.Engine;

namespace Vantor;

/// <summary>What every view of a card asks for.</summary>
public static class CardShortcuts
{
    /// <summary>The pictures of the scheme that a gang or support card belongs to; null for any other card.</summary>
    public static CardViewData? GetAssociatedSchemeViewData(this ScreenServices services, VantorCurrency card) =>
        card.currencyType is not VantorCurrencyType.Scheme
        && card.cardData.GetAssociatedSchemeCurrencyId(services.dataManager) is { Length: > 0 } id
            ? services.viewDataManager.OfCard(id)
            : null;

    /// <summary>An empty tile. The caller calls one of its initialisers and layers it.</summary>
    public static CardView AddCard(this Lifetime lifetime, ScreenServices services, string cardId, Transform parent) =>
        lifetime.AddView<CardView>(services.viewManager, services.viewDataManager.OfCard(cardId), parent);

    /// <summary>The tile of a card or of a plain currency, above what the layer holds so far.</summary>
    /// <param name="isNew">A card wears the tag of a new one.</param>
    public static CardView AddRewardCard(
        this Lifetime lifetime,
        ScreenServices services,
        string currencyId,
        Transform parent,
        int layer,
        bool isNew
    )
    {
        var tile = lifetime.AddRewardCard(services, currencyId, parent, isNew);
        lifetime.Layer(services.layerManager, tile.layerables, layer);
        return tile;
    }

    /// <summary>The same for a view that takes the tile into its own layer set.</summary>
    public static CardView AddRewardCard(
        this Lifetime lifetime,
        ScreenServices services,
        string currencyId,
        Transform parent,
        bool isNew = false
    )
    {
        if (services.currencyManager.FindCard(currencyId) is not { } card)
        {
            var currency = services.viewDataManager.OfCurrency(currencyId);
            var plain = lifetime.AddView<CardView>(services.viewManager, currency, parent);
            plain.InitAsCurrencyReward(currency);
            return plain;
        }

        var tile = lifetime.AddCard(services, currencyId, parent);
        if (isNew)
            tile.InitForCardUnlock(card, services);
        else
            tile.InitAsCardReward(card, services);
        return tile;
    }

    /// <summary>The card's character at work, as dialogs show it. Null if the character has no such figure.</summary>
    public static CharacterView? MakeFigure(this ScreenServices services, VantorCurrency card, SceneObject parent)
    {
        var character = services.viewDataManager.OfCharacter(card.cardData.associatedCharacterId);
        var drawing = character.flippedCardDetailsPrefabRef.asset ?? character.storyPointFigureRef.asset;
        var figure = drawing?.Make(parent).Get<CharacterView>();
        figure?.Init();
        figure?.PlayPoseAnimation(looping: true, interrupt: true);
        return figure;
    }

    /// <summary>A filled mini card that takes no clicks. The caller layers its <c>layerableElements</c>.</summary>
    public static MiniCardView AddMiniCard(this Lifetime lifetime, ScreenServices services, string cardId, Transform parent)
    {
        var view = lifetime.AddView<MiniCardView>(services, parent);
        view.Init(services.currencyManager.GetVantorCurrency(cardId), services);
        view.DisableInput();
        return view;
    }

    /// <summary>Calls the handler once, when the first copy of a locked card shows.</summary>
    public static void WhenUnlocked(this Lifetime lifetime, VantorCurrencyManager currencies, VantorCurrency card, Action handler)
    {
        var waiting = lifetime.Nested();
        var copies = currencies.GetCurrencyConnector(card.upgradeableId);
        waiting.Follow(copies, nameof(copies.onViewCurrencyChanged), () =>
        {
            if (!card.isUnlocked)
                return;

            waiting.End();
            handler();
        });
    }

    /// <summary>Calls the handler whenever the card's level, its copies or anything that an upgrade costs has changed.</summary>
    public static void FollowCard(this Lifetime lifetime, VantorCurrencyManager currencies, VantorCurrency card, Action handler)
    {
        var costs = card
            .upgradeableCurrencyData.upgradeLevelDatas.SelectMany(level => level.upgradeRequirements)
            .Select(requirement => requirement.requirementId);
        foreach (var id in costs.Prepend(card.upgradeableId).Distinct())
            lifetime.Follow(currencies.GetCurrencyConnector(id), nameof(CurrencyConnector.onViewCurrencyChanged), handler);
        lifetime.Follow(card, nameof(card.onUpgrade), handler);
    }
}
