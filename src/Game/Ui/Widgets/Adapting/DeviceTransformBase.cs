using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A set of changes to objects that applies only on some screens or at some times.</summary>
public abstract class DeviceTransformBase : Component
{
    [Authored]
    private ToggleableVector3 scale = new();

    [Authored]
    private ToggleableQuaternion rotation = new();

    [Authored]
    private ToggleableVector3 position = new();

    [Authored]
    private ToggleableVector2 anchoredPosition = new();

    [Authored]
    private ToggleableFloat width = new();

    [Authored]
    private ToggleableFloat height = new();

    [Authored]
    private ToggleableFloat left = new();

    [Authored]
    private ToggleableFloat right = new();

    [Authored]
    private ToggleableFloat top = new();

    [Authored]
    private ToggleableFloat bottom = new();

    [Authored]
    private List<SceneObject> activate = [];

    [Authored]
    private List<SceneObject> deactivate = [];

    [Authored]
    private List<Component> enable = [];

    [Authored]
    private List<Component> disable = [];

    [Authored]
    private List<Action> methods = [];

    public virtual void ApplyAllTransforms()
    {
        ApplyUniversalTransforms();
        ApplyTransforms();
        ApplyRectTransforms();
        ToggleObjects(isApplied: true);
        FireEvents();
    }

    private static void Change<T>(ToggleableSetting<T> setting, T value, Action<T> change, bool flip = false)
    {
        if (setting.enabled)
            change(setting.Evaluate(value, flip));
    }

    protected virtual void ApplyUniversalTransforms()
    {
        Change(scale, Transform.LocalScale, scale => Transform.LocalScale = scale);
        Change(rotation, Transform.LocalRotation, rotation => Transform.LocalRotation = rotation);
    }

    protected virtual void ApplyTransforms() =>
        Change(position, Transform.LocalPosition, position => Transform.LocalPosition = position);

    protected virtual void ApplyRectTransforms()
    {
        var place = Transform;
        Change(anchoredPosition, place.Offset, offset => place.Offset = offset);
        Change(width, place.SizeDelta.X, width => place.SizeDelta = place.SizeDelta with { X = width });
        Change(height, place.SizeDelta.Y, height => place.SizeDelta = place.SizeDelta with { Y = height });
        Change(left, place.OffsetMin.X, left => place.OffsetMin = place.OffsetMin with { X = left });
        Change(right, place.OffsetMax.X, right => place.OffsetMax = place.OffsetMax with { X = right }, flip: true);
        Change(top, place.OffsetMax.Y, top => place.OffsetMax = place.OffsetMax with { Y = top }, flip: true);
        Change(bottom, place.OffsetMin.Y, bottom => place.OffsetMin = place.OffsetMin with { Y = bottom });
    }

    protected virtual void ToggleObjects(bool isApplied)
    {
        foreach (var one in activate)
            one.IsActiveSelf = isApplied;
        foreach (var one in deactivate)
            one.IsActiveSelf = !isApplied;
        foreach (var one in enable)
            one.Enabled = isApplied;
        foreach (var one in disable)
            one.Enabled = !isApplied;
    }

    protected virtual void FireEvents()
    {
        foreach (var method in methods)
            method();
    }
}

/// <summary>Changes that apply during an event. The code that loads the event's season applies them.</summary>
public sealed class EventTransform : DeviceTransformBase;
