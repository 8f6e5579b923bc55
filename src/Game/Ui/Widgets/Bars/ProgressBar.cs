using Tessaro.Engine;

namespace Vantor;

public interface IProgressBar
{
    /// <param name="ratio">From 0 to 1.</param>
    void SetProgress(float ratio);

    bool IsFull();

    float Width();

    float Height();
}

/// <summary>Shows a share from 0 to 1 by the width of its fill, which is authored at its full width.</summary>
public class ProgressBar : Component, IProgressBar
{
    [Authored]
    private Sprite? background;

    [Authored]
    private Sprite _fill = null!;

    [Authored]
    private bool resizeable;

    private BarFill? fill;
    private float ratio;

    public virtual void SetProgress(float ratio)
    {
        this.ratio = Clamp(ratio);
        RefreshFill();
    }

    public virtual bool IsFull() => ratio == 1;

    public virtual float Width() => Transform.Size.X;

    public virtual float Height() => Transform.Size.Y;

    public void SetBackgroundSprite(Picture? sprite)
    {
        if (background is not null)
            background.Picture = sprite;
    }

    public void SetFillSprite(Picture? sprite)
    {
        _fill.Picture = sprite;
        RefreshFill(); // the new picture's ends may be wider
    }

    protected override void OnCreated()
    {
        if (_fill is null)
            throw new InvalidOperationException("Fill is required");

        fill = new BarFill(_fill);
        RefreshFill();
    }

    protected override void OnRectChanged()
    {
        if (resizeable)
            RefreshFill();
    }

    /// <summary>Treats NaN as 0, so that "0 of 0" is an empty bar.</summary>
    protected static float Clamp(float ratio) => float.IsNaN(ratio) ? 0 : Math.Clamp(ratio, 0, 1);

    private void RefreshFill() => fill?.Show(ratio);
}
