namespace Vantor;

/// <summary>Tells the player their tier. Like a message, it waits until no scene is playing or due.</summary>
public sealed class TierDivisionPresentation(ScreenServices services) : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.Other;

    protected override void Begin()
    {
        if (VantorPlayerPrefs.GetLeaderboardNewTierSeen() || services.eventManager.GetSecondsRemainingInActiveEvent() <= 0)
        {
            Complete();
            return;
        }

        VantorPlayerPrefs.SetLeaderboardNewTierSeen(true);
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_PRESENTED);
        ShowDialog<RewardedLeaderboardTierDivisionDialog>(
            (dialog, close) =>
            {
                dialog.Init(services);
                dialog.onClosePress += close;
            },
            onGone: Complete,
            services.viewDataManager.Get<RewardedLeaderboardTierDivisionData>()
        );
    }
}
