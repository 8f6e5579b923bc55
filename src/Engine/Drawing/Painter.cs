using System.Numerics;

namespace Tessaro.Engine;

/// <summary>What a graphic draws with. Colour, grey, masks and limits of the graphic are applied to all of it.</summary>
public sealed class Painter
{
    /// <summary>Draws the picture stretched over the area.</summary>
    public void Draw(Picture picture, Rect area) => throw new NotImplementedException();

    /// <summary>Draws the picture turned, scaled and moved, for figures that consist of many.</summary>
    public void Draw(Picture picture, Rect area, in Matrix3x2 place, Colour colour) => throw new NotImplementedException();

    /// <summary>Keeps the edges of the picture at their size and stretches its middle.</summary>
    public void DrawSliced(Picture picture, Rect area) => throw new NotImplementedException();

    public void DrawTiled(Picture picture, Rect area) => throw new NotImplementedException();

    public void Fill(Rect area, Colour colour) => throw new NotImplementedException();
}
