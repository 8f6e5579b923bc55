using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Shows a share from 0 to 1 by the width of its fill, which is authored at its full width.</summary>
public class ProgressBar : Component
{
    [Authored] private Sprite fill = null!;

    private Vector2 fullEnd;
    private float value = 1;

    [Authored] public Sprite? Background { get; private set; }

    /// <summary>Whether the fill follows when the bar gets another size.</summary>
    [Authored] public bool Resizeable { get; private set; }

    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    protected internal override void OnCreated()
    {
        fullEnd = fill.Transform.OffsetMax;
        Show();
    }

    protected internal override void OnRectChanged()
    {
        if (Resizeable) Show();
    }

    private void Show()
    {
        fill.Transform.OffsetMax = fullEnd;
        var width = fill.Transform.Size.X;
        var ends = fill.Picture is { } picture ? picture.Insets.Left + picture.Insets.Right : 0;
        var shown = value > 0 ? Math.Max(value * width, Math.Min(ends, width)) : 0; // never thinner than its rounded ends

        fill.Enabled = shown > 0;
        fill.Transform.OffsetMax = fullEnd - new Vector2(width - shown, 0);
    }
}
