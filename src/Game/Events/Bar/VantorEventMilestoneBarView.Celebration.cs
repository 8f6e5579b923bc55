using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Celebrates each completed milestone, one after the other, as soon as the player can see it.</summary>
public sealed partial class VantorEventMilestoneBarView
{
    [Authored]
    private Animator milestoneCompleteSequence = null!;

    [Authored]
    private Animator sparkles = null!;

    /// <summary>The milestones that have begun and aren't shown yet. Null stands for the end of the track.</summary>
    private readonly Queue<Milestone?> reachedMilestones = [];
    private VantorEventMilestoneCompletePresentation? celebration;
    private bool videoAdShowing;

    private bool CanBeSeen =>
        services.screenController.currentScreen == ScreenId.Scheme
        && services.dialogManager.activeDialogCount < 1
        && !videoAdShowing;

    /// <summary>Plays the celebration without moving to another milestone.</summary>
    public void StartMilestoneCompletePresentation() => HandleMilestoneStart(track.activeMilestone);

    [Authored]
    public void PlaySparklesAnimation() => sparkles.Play("Burst");

    [Authored]
    public void PlayMilestoneCompleteAudio() => services.audioController.PlaySFXSound(VantorAudioDataBase.GOAL_COMPLETED);

    [Authored]
    private void ShowCheckMark() => milestoneCompleteCheckbox.ChangeMilestoneState(GoalMilestoneState.Complete);

    private void FollowMilestones()
    {
        lifetime.Follow(track, nameof(track.onMilestoneProgress), ShowProgressUnlessFlying);
        lifetime.Follow(track, nameof(track.onMilestoneStart), HandleMilestoneStart);
        lifetime.Follow(track, nameof(track.onAllMilestonesComplete), HandleMilestoneStart);
        lifetime.Follow(typeof(VideoAdsManager), nameof(VideoAdsManager.onVideoAdTookFocus), () =>
        {
            videoAdShowing = true;
        });
        lifetime.Follow(typeof(VideoAdsManager), nameof(VideoAdsManager.onVideoAdReleasedFocus), () =>
        {
            videoAdShowing = false;
        });
    }

    private void ShowProgressUnlessFlying()
    {
        if (services.rewardAnimationManager.activeSequenceCount == 0)
            ShowProgress();
    }

    private void HandleMilestoneStart(Milestone? milestone)
    {
        reachedMilestones.Enqueue(milestone);
        if (reachedMilestones.Count == 1)
            lifetime.Run(Celebrate());
    }

    private IEnumerator Celebrate()
    {
        while (reachedMilestones.TryPeek(out var milestone))
        {
            yield return null; // the gain may be about to open a dialog or a crate
            yield return new Until(() => CanBeSeen);

            var (isOver, isCutShort) = (false, false);
            celebration = new(milestone, milestoneCompleteSequence, [Transform], () => CanBeSeen, schemes, services);
            celebration.OnComplete += _ => isOver = true;
            celebration.OnCancel += _ => isOver = isCutShort = true;
            services.presentationManager.QueuePresentation(celebration);
            yield return new Until(() =>
                isOver || !services.presentationManager.HasPresentationType(PresentationType.EventMilestoneComplete)
            );

            if (isCutShort && shownMilestone != milestone)
            {
                milestoneCompleteCheckbox.ChangeMilestoneState(GoalMilestoneState.Inactive);
                continue; // the prize is still to be seen
            }

            RefreshUIValues(); // a celebration that couldn't be shown hasn't done it
            celebration = null;
            reachedMilestones.Dequeue();
        }
    }
}
