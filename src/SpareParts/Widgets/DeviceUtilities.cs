using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Kinds of screens for which views can be arranged differently.</summary>
public enum DeviceModel
{
    None = 0,
    All = 1,
    NotchedDevice = 2,
    IPad = 3,
    IPadAspectDevice = 4,
}

/// <summary>Says on what kind of screen the game runs. A window can change its kind at any time.</summary>
public static class DeviceUtilities
{
    private const float IPAD_ASPECT = 4 / 3f;

    /// <summary>Pixels at the lower edge that a device may keep for itself without being notched.</summary>
    private const float UsualBorder = 100;

    private static Screen Screen => Stage.Current.Get<Screen>();

    public static bool IsDevice(DeviceModel model) =>
        model switch
        {
            DeviceModel.None => false,
            DeviceModel.All => true,
            DeviceModel.NotchedDevice => IsNotchedDevice(),
            DeviceModel.IPad => IsIPad(),
            DeviceModel.IPadAspectDevice => IsIPadAspectDevice(),
            _ => throw new NotImplementedException($"DevicesUtilities does not know how to handle DeviceModel: {model}"),
        };

    /// <summary>No desktop is on a list of notched models, so only the safe area can tell.</summary>
    public static bool IsNotchedDevice() => DoesDeviceHaveSafeArea();

    public static bool DoesDeviceHaveSafeArea() => Screen.SafeArea.Bottom > UsualBorder;

    public static bool IsIPad() => ThisDevice.Model.Contains("iPad", StringComparison.Ordinal);

    public static bool IsIPadAspectDevice() => HasAspect(1 / IPAD_ASPECT);

    /// <summary>Whether the game's area has this width divided by height, as exactly as whole pixels can.</summary>
    public static bool HasAspect(float aspect) => Math.Abs(Screen.Size.X - aspect * Screen.Size.Y) < 1;
}
