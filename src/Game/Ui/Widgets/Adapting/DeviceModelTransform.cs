using Tessaro.Engine;

namespace Vantor;

/// <summary>Applies its changes on the listed device models, or on all others.</summary>
public sealed class DeviceModelTransform : ScreenTransformBase
{
    [Authored]
    private DeviceModel device;

    [Authored]
    private bool affectAllOtherDevices;

    protected override bool IsMet => DeviceUtilities.IsDevice(device) != affectAllOtherDevices;
}
