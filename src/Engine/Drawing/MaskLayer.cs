using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// Collects masked graphics that follow each other on a layer of their own, cuts the masks' shapes out of it,
/// or leaves only them, and puts the rest onto the picture.
/// </summary>
internal sealed class MaskLayer(DrawOrder order)
{
    private readonly List<Mask> shapes = [];
    private MaskUse use;
    private SceneObject? scope;
    private int outside;

    /// <summary>Makes ready for this graphic; false when no part of it can be seen.</summary>
    public bool Enter(Graphic graphic, Painter painter, in Matrix3x2 camera)
    {
        var nextScope = graphic.MaskUse is MaskUse.Inside ? FindScope(graphic) : null;
        if (graphic.MaskUse != use || nextScope != scope)
        {
            Leave(painter, camera);
            use = graphic.MaskUse;
            scope = nextScope;
            if (use is not MaskUse.None)
                Begin(painter, camera);
        }

        return use is not MaskUse.Inside || shapes.Count > 0;
    }

    public void Leave(Painter painter, in Matrix3x2 camera)
    {
        if (shapes.Count > 0)
        {
            if (use is MaskUse.Outside)
                Cut(painter, camera, SKBlendMode.DstOut);
            else if (shapes.Count == 1)
                Cut(painter, camera, SKBlendMode.DstIn);
            else
                CutTogether(painter, camera);
            painter.Restore(outside);
        }

        shapes.Clear();
        use = MaskUse.None;
        scope = null;
    }

    /// <summary>The nearest object around the graphic that has a mask in it.</summary>
    private SceneObject? FindScope(Graphic graphic)
    {
        for (var place = graphic.Object; place is not null; place = place.Parent)
        {
            foreach (var mask in order.Masks)
            {
                if (mask.Object == place || mask.Object.IsBelow(place))
                    return place;
            }
        }

        return null;
    }

    private void Begin(Painter painter, in Matrix3x2 camera)
    {
        foreach (var mask in order.Masks)
        {
            if (use is MaskUse.Outside ? mask.CutsHoles : mask.Object == scope || mask.Object.IsBelow(scope!))
                shapes.Add(mask);
        }

        if (shapes.Count == 0)
            return;

        outside = painter.Save();
        if (use is MaskUse.Inside && shapes.Count == 1)
        {
            painter.Use(shapes[0].Transform.Flat * camera, Colour.White, 0);
            painter.Clip(shapes[0].Area);
        }

        painter.SaveLayer();
    }

    private void Cut(Painter painter, in Matrix3x2 camera, SKBlendMode mode)
    {
        foreach (var mask in shapes)
        {
            painter.Use(mask.Transform.Flat * camera, Colour.White, 0);
            painter.Cut(mask, mode);
        }
    }

    private void CutTogether(Painter painter, in Matrix3x2 camera)
    {
        var content = painter.SaveLayer(SKBlendMode.DstIn);
        Cut(painter, camera, SKBlendMode.SrcOver);
        painter.Restore(content);
    }
}
