using System.Numerics;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <param name="Inside">The named group around it, or nothing.</param>
/// <param name="Pivot">The joint, in layout units from the drawing's upper left corner.</param>
/// <param name="IsDrawn">Whether it contains more than other named groups.</param>
public sealed record DrawingGroup(string Id, string Inside, Vector2? Pivot, bool IsHidden, bool IsDrawn)
{
    public PartEntry ToEntry() =>
        new()
        {
            name = Id,
            inside = Inside,
            pivot = Pivot,
            hidden = IsHidden,
        };
}
