using Tessaro.Engine;

namespace Vantor;

/// <summary>Uncovers a fill of any shape from the left, without squeezing it.</summary>
public sealed class FilledSpriteProgressBar : Component
{
    [Authored]
    private Sprite? fillSprite;

    [Authored]
    private float fillPercent = 1;

    /// <summary>The fill is updated at the end of the frame, when the bar has its final position.</summary>
    public void SetProgress(float percentage) => fillPercent = float.IsNaN(percentage) ? 0 : Math.Clamp(percentage, 0, 1);

    protected override void OnLateUpdate()
    {
        if (fillSprite is null)
            return;

        var bounds = fillSprite.Bounds;
        fillSprite.FillLimitMin = bounds.Left;
        fillSprite.FillLimitMax = bounds.Left + fillPercent * bounds.Width;
    }
}
