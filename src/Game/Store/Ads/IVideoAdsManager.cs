namespace Vantor;

/// <summary>Shows videos that pay a reward.</summary>
public interface IVideoAdsManager
{
    /// <summary>What for, the reward's name and its amount.</summary>
    event Action<VideoAdRewardType, string, float>? onRewardReceived;
}
