namespace Vantor;

/// <summary>A store's own rating prompt. A desktop has none; where there is one, it is set on the stage.</summary>
public interface IInAppReviewService
{
    /// <param name="answer">Gets the error, and what launches the prompt.</param>
    void RequestReviewFlow(Action<ReviewErrorCode, object?> answer);

    void LaunchReviewFlow(object reviewInfo, Action<ReviewErrorCode> answer);
}
