using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Shows a share from 0 to 1 by the width of its fill, which is authored at its full width.</summary>
public class ProgressBar : Component
{
    private Vector2 fullEnd;
    private float value = 1;

    [Authored] public Sprite Fill { get; init; } = null!;

    [Authored] public Sprite? Background { get; init; }

    /// <summary>Whether the fill follows when the bar gets another size.</summary>
    [Authored] public bool Resizeable { get; init; }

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
        fullEnd = Fill.Transform.OffsetMax;
        Show();
    }

    protected internal override void OnRectChanged()
    {
        if (Resizeable) Show();
    }

    private void Show()
    {
        Fill.Transform.OffsetMax = fullEnd;
        var width = Fill.Transform.Size.X;
        var ends = Fill.Picture is { } picture ? picture.Insets.Left + picture.Insets.Right : 0;
        var shown = value > 0 ? Math.Max(value * width, Math.Min(ends, width)) : 0; // never thinner than its rounded ends

        Fill.Enabled = shown > 0;
        Fill.Transform.OffsetMax = fullEnd - new Vector2(width - shown, 0);
    }
}
