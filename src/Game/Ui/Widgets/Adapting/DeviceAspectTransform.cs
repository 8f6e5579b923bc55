using Tessaro.Engine;

namespace Vantor;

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
