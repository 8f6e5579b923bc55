using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A set of changes to an object and others, for some screens or times only.</summary>
public abstract class DeviceTransformBase : Component
{
    [Authored] private ToggleableVector3 _scale = new();
    [Authored] private ToggleableQuaternion _rotation = new();
    [Authored] private ToggleableVector3 _position = new();
    [Authored] private ToggleableVector2 _anchoredPosition = new();
    [Authored] private ToggleableFloat _width = new();
    [Authored] private ToggleableFloat _height = new();
    [Authored] private ToggleableFloat _left = new();
    [Authored] private ToggleableFloat _right = new();
    [Authored] private ToggleableFloat _top = new();
    [Authored] private ToggleableFloat _bottom = new();
    [Authored] private List<SceneObject> _activate = [];
    [Authored] private List<SceneObject> _deactivate = [];
    [Authored] private List<Component> _enable = [];
    [Authored] private List<Component> _disable = [];
    [Authored] private List<Action> _methods = [];

    public void ApplyAllTransforms()
    {
        ApplyUniversalTransforms();
        ApplyRectTransforms();
        ToggleObjects(isApplied: true);
        foreach (var method in _methods) method();
    }

    /// <summary>Everything but what the methods did.</summary>
    protected void TakeBack(in Pose before)
    {
        before.Apply(Transform);
        ToggleObjects(isApplied: false);
    }

    private static void Change<T>(ToggleableSetting<T> setting, T value, Action<T> change, bool flip = false)
    {
        if (setting.enabled) change(setting.Evaluate(value, flip));
    }

    private void ApplyUniversalTransforms()
    {
        Change(_scale, Transform.LocalScale, scale => Transform.LocalScale = scale);
        Change(_rotation, Transform.LocalRotation, rotation => Transform.LocalRotation = rotation);
        Change(_position, Transform.LocalPosition, position => Transform.LocalPosition = position);
    }

    private void ApplyRectTransforms()
    {
        var place = Transform;
        Change(_anchoredPosition, place.Offset, offset => place.Offset = offset);
        Change(_width, place.SizeDelta.X, width => place.SizeDelta = place.SizeDelta with { X = width });
        Change(_height, place.SizeDelta.Y, height => place.SizeDelta = place.SizeDelta with { Y = height });
        Change(_left, place.OffsetMin.X, left => place.OffsetMin = place.OffsetMin with { X = left });
        Change(_right, place.OffsetMax.X, right => place.OffsetMax = place.OffsetMax with { X = right }, flip: true);
        Change(_top, place.OffsetMax.Y, top => place.OffsetMax = place.OffsetMax with { Y = top }, flip: true);
        Change(_bottom, place.OffsetMin.Y, bottom => place.OffsetMin = place.OffsetMin with { Y = bottom });
    }

    private void ToggleObjects(bool isApplied)
    {
        foreach (var one in _activate) one.IsActiveSelf = isApplied;
        foreach (var one in _deactivate) one.IsActiveSelf = !isApplied;
        foreach (var one in _enable) one.Enabled = isApplied;
        foreach (var one in _disable) one.Enabled = !isApplied;
    }

    /// <summary>Where an object was before it was changed.</summary>
    protected readonly record struct Pose(Vector3 Scale, Quaternion Rotation, Vector2 Offset, Vector2 SizeDelta)
    {
        public static Pose Of(Transform place) => new(place.LocalScale, place.LocalRotation, place.Offset, place.SizeDelta);

        public void Apply(Transform place) =>
            (place.LocalScale, place.LocalRotation, place.Offset, place.SizeDelta) = (Scale, Rotation, Offset, SizeDelta);
    }
}
