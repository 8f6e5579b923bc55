/*
 * Turns the readiness of the multiplier's video into a count of 0 or 1, from which the badge is
 * shown or hidden. The count is refreshed when readiness is reported and when the multiplier's
 * state changes.
 */
namespace Vantor;

/// <summary>Marks the television while a video can be watched.</summary>
public sealed class AdMultiplierBadgeController : BaseBadgeController
{
    private IVideoAdsManager videos = null!;

    public void Init(IVideoAdsManager videoAdsManager)
    {
        videos = videoAdsManager;
        // Needs a loaded content, because videoAdMultiplier is null before that.
        lifetime.Follow(videos.videoAdMultiplier!, nameof(VideoAdMultiplier.onVideoAdMultiplierBecameActive), UpdateCount);
        lifetime.Follow(videos, nameof(videos.onAdReady), HandleAdReady);
        Init();
        initialized = true;
    }

    public override void UpdateCount() => count = videos.IsReady(VideoAdRewardType.Multiplier) ? 1 : 0;

    protected override void OnCountChanged() => showBadge = count > 0;

    private void HandleAdReady(VideoAdRewardType rewardType, bool ready)
    {
        // Other reward types share this event and mustn't touch the count.
        if (rewardType == VideoAdRewardType.Multiplier)
            count = ready ? 1 : 0;
    }
}
