namespace Vantor;

/// <summary>For which shapes of the screen a <see cref="DeviceAspectTransform"/> is made.</summary>
public enum ActivationBehaviour
{
    OnlySpecifiedAspect = 0,
    SpecifiedAspectAndWider = 1,
    SpecifiedAspectAndThinner = 2,
    WiderThanSpecified = 3,
    ThinnerThanSpecified = 4,
}
