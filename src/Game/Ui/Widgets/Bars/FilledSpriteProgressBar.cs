using Tessaro.Engine;

namespace Vantor;

/// <summary>Uncovers a fill of any shape from the left, without squeezing it.</summary>
public sealed class FilledSpriteProgressBar : Component
{
    [Authored] private Sprite? _fillSprite;
    [Authored] private float _fillPercent = 1;

    /// <summary>Shown at the end of the frame, when the bar has its final place.</summary>
    public void SetProgress(float percentage) => _fillPercent = float.IsNaN(percentage) ? 0 : Math.Clamp(percentage, 0, 1);

    protected override void OnLateUpdate()
    {
        if (_fillSprite is null) return;

        var bounds = _fillSprite.Bounds;
        _fillSprite.FillLimitMin = bounds.Left;
        _fillSprite.FillLimitMax = bounds.Left + _fillPercent * bounds.Width;
    }
}
