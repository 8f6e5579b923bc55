namespace Vantor;

public interface IProgressBar
{
    /// <param name="ratio">From 0 to 1.</param>
    void SetProgress(float ratio);

    bool IsFull();

    float Width();

    float Height();
}
