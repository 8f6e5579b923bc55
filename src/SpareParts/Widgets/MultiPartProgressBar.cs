/*
 * Hands one clamped progress value on to the child bars in the order in which they were found.
 * Distribute runs again when the rectangle changes, because the shares come from the current
 * widths.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Spreads one progress value over several child bars. They fill one after another, in proportion to their widths.
/// </summary>
public sealed class MultiPartProgressBar : Component, IProgressBar
{
    private IProgressBar[] progressBar = [];
    private float overallProgress;

    public void SetProgress(float ratio)
    {
        overallProgress = Math.Clamp(ratio, 0, 1);
        Distribute();
    }

    public bool IsFull() => overallProgress == 1;

    public float Width() => Transform.Size.X;

    public float Height() => Transform.Size.Y;

    /// <summary>
    /// Leaving itself out keeps SetProgress from calling itself without end.
    /// </summary>
    protected override void OnCreated() =>
        progressBar = [.. Object.GetBelow<IProgressBar>(includeInactive: true).Where(part => part != this)];

    protected override void OnStart() => Distribute();

    protected override void OnRectChanged() => Distribute();

    private void Distribute()
    {
        var remaining = overallProgress;
        foreach (var part in progressBar)
        {
            var share = part.Width() / Width();
            // This can exceed 1: with shares of 0.25 and 0.75, a progress of 0.4 gives 1.6 and
            // then 0.15 / 0.75 = 0.2.
            part.SetProgress(remaining > 0 ? remaining / share : 0);
            remaining = Math.Max(0, remaining - share);
        }
    }
}
