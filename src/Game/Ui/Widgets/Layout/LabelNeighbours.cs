using Tessaro.Engine;

namespace Vantor;

public static class LabelNeighbours
{
    /// <summary>Puts an icon beside a centred text, however long the text is.</summary>
    /// <param name="offset">The distance from the text's end to the icon's centre. Negative puts the icon on the left.</param>
    public static void PlaceBeside(this Transform icon, Label label, float offset)
    {
        var way = label.PreferredWidth / 2 + Math.Abs(offset);
        icon.Offset = icon.Offset with { X = label.Transform.Offset.X + MathF.CopySign(way, offset) };
    }
}
