namespace Tessaro.Engine;

/// <summary>
/// The one order in which everything on a stage is drawn, lowest first; clicks go through it from the end.
/// Gathered from the tree again whenever something in it changed.
/// </summary>
internal sealed class DrawOrder
{
    private readonly List<Graphic> graphics = [];
    private readonly List<Mask> masks = [];
    private readonly DrawGroup everything = new();
    private bool isCurrent;

    /// <summary>Of no use after the next change to the tree.</summary>
    public List<Graphic> Graphics => graphics;

    public List<Mask> Masks => masks;

    public void Invalidate() => isCurrent = false;

    public void Refresh(SceneObject root)
    {
        if (isCurrent)
            return;

        isCurrent = true;
        graphics.Clear();
        masks.Clear();
        everything.Clear();
        Gather(root, everything, null, null);
        everything.WriteTo(graphics);
    }

    private void Gather(SceneObject from, DrawGroup group, Crop? crop, Tint? tint)
    {
        if (!from.IsActive)
            return;

        var components = from.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IInDrawOrder && components[i].IsRunning)
                Enter(components[i], ref group, ref crop, ref tint);
        }

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { IsRunning: true } graphic)
                continue;

            graphic.Crop = crop;
            graphic.Tint = tint;
            group.Add(graphic);
        }

        var children = from.Children;
        for (var i = 0; i < children.Count; i++)
            Gather(children[i], group, crop, tint);
    }

    private void Enter(Component component, ref DrawGroup group, ref Crop? crop, ref Tint? tint)
    {
        switch (component)
        {
            case Crop inner:
                inner.Outer = crop;
                crop = inner;
                break;
            case Tint inner:
                inner.Outer = tint;
                tint = inner;
                break;
            case Canvas canvas:
                group = group.Add(canvas);
                break;
            case Mask mask:
                masks.Add(mask);
                break;
        }
    }
}
