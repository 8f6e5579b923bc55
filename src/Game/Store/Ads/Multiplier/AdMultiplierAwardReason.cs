namespace Vantor;

/// <summary>Why a video's reward was paid.</summary>
public enum AdMultiplierAwardReason
{
    AdNotAvailable = -1,
    AdViewed = 0,
    AdFailedToLoad = 1,
}
