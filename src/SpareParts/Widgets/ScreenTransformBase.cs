using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Applies its changes while the screen meets a condition, and undoes them when the window stops meeting it.</summary>
public abstract class ScreenTransformBase : DeviceTransformBase
{
    private Pose? before;

    protected abstract bool IsMet { get; }

    protected override void OnCreated()
    {
        Check();
        ScreenChangeListener.onWindowResize += Check;
    }

    protected override void OnDestroyed() => ScreenChangeListener.onWindowResize -= Check;

    private void Check()
    {
        if (IsMet == before is not null)
            return;

        if (before is { } pose)
        {
            before = null;
            TakeBack(pose);
        }
        else
        {
            before = Pose.Of(Transform);
            ApplyAllTransforms();
        }
    }

    /// <summary>Undoes the changes, except what the called methods did.</summary>
    private void TakeBack(in Pose before)
    {
        before.Apply(Transform);
        ToggleObjects(isApplied: false);
    }

    /// <summary>Where an object was before it was changed.</summary>
    private readonly record struct Pose(Vector3 Scale, Quaternion Rotation, Vector2 Offset, Vector2 SizeDelta)
    {
        public static Pose Of(Transform place) => new(place.LocalScale, place.LocalRotation, place.Offset, place.SizeDelta);

        public void Apply(Transform place) =>
            (place.LocalScale, place.LocalRotation, place.Offset, place.SizeDelta) = (Scale, Rotation, Offset, SizeDelta);
    }
}

/// <summary>The screen shapes in which a <see cref="DeviceAspectTransform"/> applies.</summary>
public enum ActivationBehaviour
{
    OnlySpecifiedAspect = 0,
    SpecifiedAspectAndWider = 1,
    SpecifiedAspectAndThinner = 2,
    WiderThanSpecified = 3,
    ThinnerThanSpecified = 4,
}

/// <summary>Applies its changes when the window has a certain aspect ratio.</summary>
public sealed class DeviceAspectTransform : ScreenTransformBase
{
    /// <summary>Width divided by height.</summary>
    [Authored]
    private float specifiedAspectRatio;

    [Authored]
    private ActivationBehaviour activatesOn;

    protected override bool IsMet
    {
        get
        {
            var isEqual = DeviceUtilities.HasAspect(specifiedAspectRatio);
            var isWider = !isEqual && Stage.Get<Screen>().Camera.Aspect > specifiedAspectRatio;
            return activatesOn switch
            {
                ActivationBehaviour.OnlySpecifiedAspect => isEqual,
                ActivationBehaviour.SpecifiedAspectAndWider => isEqual || isWider,
                ActivationBehaviour.SpecifiedAspectAndThinner => !isWider,
                ActivationBehaviour.WiderThanSpecified => isWider,
                ActivationBehaviour.ThinnerThanSpecified => !isEqual && !isWider,
                _ => throw new NotImplementedException(
                    $"DeviceAspectTransform does not know how to handle ActivationBehaviour: {activatesOn}"
                ),
            };
        }
    }
}

/// <summary>Applies its changes on the listed device models, or on all others.</summary>
public sealed class DeviceModelTransform : ScreenTransformBase
{
    [Authored]
    private DeviceModel device;

    [Authored]
    private bool affectAllOtherDevices;

    protected override bool IsMet => DeviceUtilities.IsDevice(device) != affectAllOtherDevices;
}
