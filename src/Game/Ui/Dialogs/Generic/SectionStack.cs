/*
 * Stacks the active children that have a LayoutElement from the top down, and keeps the total
 * height in contentRect. Nothing moves until ForceUpdateContents is called.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Puts objects one below the other, each as high as it asks for.</summary>
public sealed class SectionStack : Component
{
    public float mainSpacing { get; set; }

    public Rect contentRect { get; private set; }

    public void ForceUpdateContents()
    {
        var down = 0f;
        foreach (var child in Object.Children)
        {
            if (!child.IsActiveSelf || child.Get<LayoutElement>() is not { } element) continue;

            // Spacing goes between children only: heights 50 and 30 with spacing 10 give offsets 0
            // and -60, and a total of 90.
            if (down > 0) down += mainSpacing;
            var place = child.Transform;
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f, 1);
            place.Offset = new Vector2(0, -down);
            down += element.Minimum.Y;
        }

        contentRect = new Rect(0, 0, Transform.Size.X, down);
    }
}
