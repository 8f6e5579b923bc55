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
