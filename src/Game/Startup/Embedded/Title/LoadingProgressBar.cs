using Tessaro.Engine;

namespace Vantor;

/// <summary>A bar that shows a little from the start on, so that it is recognised as one.</summary>
public sealed class LoadingProgressBar : ProgressBar
{
    [Authored]
    private float minScaleWidth = 0.05f;

    [Authored]
    private float scaleWidth = 1;

    public override void SetProgress(float ratio) => base.SetProgress(Math.Max(minScaleWidth, Clamp(ratio) * scaleWidth));
}
