using Tessaro.Engine;

namespace Vantor;

/// <summary>Changes something on some kinds of devices, or on all others.</summary>
public sealed class DeviceModelTransform : ScreenTransformBase
{
    [Authored] private DeviceModel _device;
    [Authored] private bool _affectAllOtherDevices;

    protected override bool IsMet => DeviceUtilities.IsDevice(_device) != _affectAllOtherDevices;
}
