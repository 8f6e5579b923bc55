using Tessaro.Engine;

namespace Vantor;

public enum ReviewErrorCode
{
    NoError = 0,
    ErrorRequestingFlow = 1,
    ErrorLaunchingFlow = 2,
    PlayStoreNotFound = 3,
}

/// <summary>Lets the platform ask for a rating. Where it can't, the caller shows the <see cref="RateAppDialog"/>.</summary>
public static class InAppReviewUtility
{
    /// <summary>Null on a desktop.</summary>
    public static IInAppReviewService? Service
    {
        get => Stage.Current.Get<Platform>().Service;
        set => Stage.Current.Get<Platform>().Service = value;
    }

    /// <returns>False if the platform has no prompt. Then neither callback is called.</returns>
    public static bool FireInAppReviewSequence(Action? onSuccess, Action? onFailure)
    {
        if (Service is not { } service)
            return false;

        service.RequestReviewFlow(
            (error, reviewInfo) =>
            {
                if (error != ReviewErrorCode.NoError)
                    Fail($"Error in in-app review: {error}");
                else if (reviewInfo is null)
                    Fail("Android In-App Review: PlayReviewInfo cannot be null.");
                else
                    service.LaunchReviewFlow(reviewInfo, HandleLaunched);
            }
        );
        return true;

        void HandleLaunched(ReviewErrorCode error)
        {
            if (error == ReviewErrorCode.NoError)
                onSuccess?.Invoke();
            else
                Fail($"Error in in-app review Launch Flow: {error}");
        }

        void Fail(string reason)
        {
            Log.Info(reason);
            onFailure?.Invoke();
        }
    }

    private sealed class Platform
    {
        public IInAppReviewService? Service { get; set; }
    }
}

/// <summary>A store's own rating prompt. A desktop has none; where there is one, it is set on the stage.</summary>
public interface IInAppReviewService
{
    /// <param name="answer">Gets the error, and what launches the prompt.</param>
    void RequestReviewFlow(Action<ReviewErrorCode, object?> answer);

    void LaunchReviewFlow(object reviewInfo, Action<ReviewErrorCode> answer);
}
