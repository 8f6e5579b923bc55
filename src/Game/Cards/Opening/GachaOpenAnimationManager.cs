namespace Vantor;

/// <summary>Opens a bought or presented crate on screen.</summary>
public sealed class GachaOpenAnimationManager(PresentationManager presentationManager, ScreenController screenController)
{
    public void OpenGacha(
        string rewardId,
        RewardResult[] rewardResultList,
        RewardResult rewardResultBonus,
        bool hasSummaryView,
        Action? onComplete
    ) =>
        presentationManager.InitGachaPresentation(
            screenController,
            rewardId,
            rewardResultList,
            rewardResultBonus,
            hasSummaryView,
            GachaOpenSource.Store,
            onComplete
        );
}
