using Tessaro.Engine;

namespace Vantor;

/// <summary>The picture of what the goal pays: small beside the bar and large on the button.</summary>
public sealed partial class GoalView
{
    [Authored]
    private Sprite activeStateRewardSprite = null!;

    [Authored]
    private Sprite claimStateRewardSprite = null!;

    [Authored]
    private Transform activeStateRewardContainer = null!;

    [Authored]
    private Transform claimStateRewardContainer = null!;

    [Authored, Layer]
    private int miniCardSortingLayer;

    [Authored]
    private LayerableComponentSet _ftueLayerable = new();

    private Lifetime? miniCards;

    /// <summary>The whole tile, for a tutorial to lift.</summary>
    public ILayerable ftueLayerable => _ftueLayerable;

    private IRewardData? RewardData =>
        string.IsNullOrEmpty(goal.goalData.rewardId) ? null : services.dataManager.GetData<IRewardData>(goal.goalData.rewardId);

    private void ShowReward()
    {
        miniCards?.End();
        miniCards = lifetime.Nested();
        ShowIcons(null, null);
        if (RewardData is VantorGachaRewardData crate)
            ShowCrate(crate.id);
        else if (GoalReward.GetCurrencyId(RewardData) is { } currencyId)
            ShowCurrency(currencyId);
    }

    private void ShowCrate(string rewardId)
    {
        var crate = services.viewDataManager.OfCrate(rewardId);
        ShowIcons(crate.goalIconSprite, crate.goalClaimIconSprite);
    }

    private void ShowCurrency(string currencyId)
    {
        if (services.currencyManager.IsVantorCurrency(currencyId))
        {
            AddMiniCard(currencyId, activeStateRewardContainer);
            AddMiniCard(currencyId, claimStateRewardContainer);
            return;
        }

        var currency = services.viewDataManager.OfCurrency(currencyId);
        ShowIcons(currency.goalIconSprite, currency.goalClaimIconSprite);
    }

    private void ShowIcons(Picture? small, Picture? large)
    {
        (activeStateRewardSprite.Picture, claimStateRewardSprite.Picture) = (small, large);
        (activeStateRewardSprite.Enabled, claimStateRewardSprite.Enabled) = (small is not null, large is not null);
    }

    /// <summary>A scheme's picture has no circle here: it is larger without.</summary>
    private void AddMiniCard(string cardId, Transform container)
    {
        var views = services.viewDataManager;
        var rarity = views.OfRarity(services.currencyManager.GetVantorCurrency(cardId));
        var card = miniCards!.AddView<MiniCardView>(services, container);
        card.Init(views.OfCard(cardId).spriteSmallNoCircle, rarity.miniCardPanelBGSprite, rarity.smallEntityPanelSprite);
        card.DisableInput();
        miniCards!.Layer(services.layerManager, card.layerableElements, miniCardSortingLayer);
        _ftueLayerable.Add(card.layerableElements);
        miniCards!.OnEnd(() => _ftueLayerable.Remove(card.layerableElements));
    }
}
