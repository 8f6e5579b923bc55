using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>From the click on a finished goal until its reward is on its way.</summary>
public sealed partial class GoalView
{
    [Authored]
    private TzoButton claimGoalButton = null!;

    /// <summary>The slot's next goal waits until the player is back from the crate.</summary>
    private bool isGachaBeingClaimed;

    private bool tutorialShowsNewCards;
    private Lifetime? inputBlocker;

    public event Action? onClaimBegin;

    public event Action? onClaim;

    /// <summary>From the click until the tile shows a goal again. Further clicks do nothing.</summary>
    public bool isClaiming { get; private set; }

    public void OnSchemeScreenEnabled()
    {
        if (!isGachaBeingClaimed)
            return;

        isGachaBeingClaimed = false;
        episode.CreateGoal(goal.goalSequenceSavedData.slotIndex);
    }

    /// <summary>Does nothing unless the goal is done.</summary>
    public void Claim()
    {
        if (isClaiming || !isReadyToClaim)
            return;

        isClaiming = true;
        onClaimBegin?.Invoke();
        following?.End();
        following = lifetime.Nested();
        following.Follow(episode, nameof(episode.onClaimGoalFailed), HandleClaimFailed);
        lifetime.Run(PayOut());
    }

    private IEnumerator PayOut()
    {
        isGachaBeingClaimed = RewardData is VantorGachaRewardData;
        if (isGachaBeingClaimed)
            WaitForCrate();
        var untilScene = !isGachaBeingClaimed && LeadsToScene ? BlockInput() : null;
        tutorialShowsNewCards = TutorialShowsNewCards;

        services.audioController.PlaySFXSound(VantorAudioDataBase.GOAL_COMPLETED);
        claimAnimation.Play(ANIM_DISAPPEAR);
        while (claimAnimation.IsPlaying(ANIM_DISAPPEAR))
            yield return null;

        claimState.IsActiveSelf = false;
        episode.ClaimGoal(goal, HandlePayout, isGachaBeingClaimed);
        untilScene?.End(); // from here on, the story scene itself blocks clicks
        onClaim?.Invoke();
    }

    private void WaitForCrate()
    {
        var blocking = BlockInput();
        blocking.Follow(services.screenController, nameof(ScreenController.OnScreenSwitched), blocking.End);
        services.presentationManager.RemovePresentationType(PresentationType.SchemeModifier);
    }

    private Lifetime BlockInput()
    {
        inputBlocker?.End();
        inputBlocker = lifetime.Nested();
        inputBlocker.BlockInput(services, LayerNames.Notifications).LetsListsScroll = true;
        return inputBlocker;
    }

    /// <summary>The server didn't fill the crate, so the tile offers its goal again.</summary>
    private void HandleClaimFailed(IGoal failed)
    {
        if (failed != goal)
            return;

        inputBlocker?.End();
        isGachaBeingClaimed = false;
        SetGoal(goal, content, episode, initializingSeason: false);
    }

    private void HandlePayout(RewardResult[] rewards)
    {
        var presentations = services.presentationManager;
        presentations.CacheNewCardsRewardsResult(rewards);
        presentations.PresentPayout(rewards, claimAnimation.Transform, showNewCards: !tutorialShowsNewCards);
    }
}
