using Tessaro.Engine;

namespace Vantor;

/// <summary>What a crate and the season's fire have in common: they bring up rewards one by one, at the player's clicks.</summary>
public static class RewardReveal
{
    /// <summary>The hand that shows where to click.</summary>
    public static void AddHand(this Lifetime lifetime, ScreenServices services, Transform parent, int layer)
    {
        var hand = lifetime.AddView<HandView>(services, parent);
        lifetime.Layer(services.layerManager, hand.layerableElements, layer);
    }

    /// <summary>The card that comes with the reward for the first time ever. Null for any other reward.</summary>
    public static VantorCurrencyData? NewCardOf(this ScreenServices services, RewardResult reward) =>
        services.currencyManager.FindCard(reward.currencyId)?.cardData is { } card
        && services.presentationManager.IsNewCardInRewardsResult(card)
            ? card
            : null;

    /// <summary>The same for one of several rewards. A card that an earlier one has brought isn't new any more.</summary>
    public static VantorCurrencyData? NewCardAt(this ScreenServices services, RewardResult[] results, int index) =>
        results.Take(index).Any(earlier => earlier.currencyId == results[index].currencyId)
            ? null
            : services.NewCardOf(results[index]);

    /// <summary>Rare cards have a finer sound.</summary>
    public static void PlayRewardSound(this ScreenServices services, string currencyId)
    {
        var card = services.currencyManager.FindCard(currencyId);
        services.audioController.PlaySFXSound(
            card is not null && services.audioController.audioDataBase is VantorAudioDataBase sounds
                ? sounds.GetCardPresentedId(card.cardData.rarityId ?? "")
                : VantorAudioDataBase.CLICK_COLLECT_REWARD
        );
    }
}

/// <summary>A hand that clicks on its parent's place.</summary>
public sealed class HandView : ViewTemplate;

[Authored]
public sealed class HandViewData : ViewDataTemplate;
