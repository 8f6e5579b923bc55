using Tessaro.Engine;

namespace Vantor;

/// <summary>Changes something in windows of some shapes.</summary>
public sealed class DeviceAspectTransform : ScreenTransformBase
{
    /// <summary>Width divided by height.</summary>
    [Authored] private float _specifiedAspectRatio;
    [Authored] private ActivationBehaviour _activatesOn;

    protected override bool IsMet
    {
        get
        {
            var isEqual = DeviceUtilities.HasAspect(_specifiedAspectRatio);
            var isWider = !isEqual && Stage.Get<Screen>().Camera.Aspect > _specifiedAspectRatio;
            return _activatesOn switch
            {
                ActivationBehaviour.OnlySpecifiedAspect => isEqual,
                ActivationBehaviour.SpecifiedAspectAndWider => isEqual || isWider,
                ActivationBehaviour.SpecifiedAspectAndThinner => !isWider,
                ActivationBehaviour.WiderThanSpecified => isWider,
                ActivationBehaviour.ThinnerThanSpecified => !isEqual && !isWider,
                _ => throw new NotImplementedException($"DeviceAspectTransform does not know how to handle ActivationBehaviour: {_activatesOn}"),
            };
        }
    }
}
