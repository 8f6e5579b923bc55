using Tessaro.Engine;

namespace Vantor;

/// <summary>Leaves out the remaining steps when the player has done what they teach, or can't do it.</summary>
public abstract class FtueSkipSequenceActionBase : FtueInstantActionBase
{
    protected sealed override void Do()
    {
        if (EvaluateSkipCondition())
            sequence.EndSequence();
    }

    protected abstract bool EvaluateSkipCondition();
}

/// <summary>Skips if the scheme runs by itself already, or the player can't pay for that.</summary>
[Authored]
public sealed class FtueSkipSequenceIfCannotAutomateAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override bool EvaluateSkipCondition() =>
        screens.currentEpisode!.GetBusiness(schemeId) is var scheme
        && (scheme.businessSavedData.isAutomated || !scheme.CanAutomate());
}

/// <summary>Skips if the card has been upgraded before, or the player can't pay for that.</summary>
[Authored]
public sealed class FtueSkipSequenceIfCannotUpgradeAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string cardId = null!;

    protected override bool EvaluateSkipCondition() =>
        services.currencyManager.GetVantorCurrency(cardId) is var card && (card.currentLevel > 0 || !card.CanUpgrade());
}

[Authored]
public sealed class FtueSkipSequenceIfGoalMissingAction : FtueSkipSequenceActionBase
{
    [Authored]
    private int slotIndex;

    protected override bool EvaluateSkipCondition() =>
        Find<GoalBarView>("FtueSkipSequenceIfGoalMissingAction could not find a Goal Bar View").GetGoalViewAtSlot(slotIndex)
            is not { isReadyToClaim: true };
}

[Authored]
public sealed class FtueSkipSequenceIfSchemeHasCustomersAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    [Authored]
    private int customers;

    protected override bool EvaluateSkipCondition() =>
        screens.currentEpisode!.GetBusiness(schemeId).businessSavedData.progression >= customers;
}

[Authored]
public sealed class FtueSkipSequenceIfSchemePurchasedAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    /// <summary>The scheme may belong to another season.</summary>
    protected override bool EvaluateSkipCondition() =>
        services.userData.GetSavedData<IBusinessData>(schemeId, services.dataManager)
            is VantorSchemeSavedData { isPurchased: true };
}

/// <summary>Skips if the player has had a free crate.</summary>
[Authored]
public sealed class FtueSkipSequenceIfTimerGachaOpenedAction : FtueSkipSequenceActionBase
{
    protected override bool EvaluateSkipCondition() => screens.content.vantorContentSavedData.timerGachaLastOpenedTime > 0;
}

/// <summary>Skips if the player has watched the television, and all schemes still pay double.</summary>
[Authored]
public sealed class FtueSkipSequenceIfTelevisionWatchedAction : FtueSkipSequenceActionBase
{
    protected override bool EvaluateSkipCondition() => services.videoAdsManager.videoAdMultiplier is { isActive: true };
}
