using Tessaro.Core;

namespace Vantor;

/// <summary>The moment at which a call was first sent.</summary>
/// <param name="Time">The steady time.</param>
/// <param name="Shift">How far the device's clock had jumped until then.</param>
internal readonly record struct CallStart(DateTime Time, TimeSpan Shift)
{
    public static CallStart Now => new(DeviceTime.SteadyUtcNow, DeviceTime.Shift);

    /// <summary>The longest that the call can have been under way. Steady time stands still while the device sleeps.</summary>
    public TimeSpan LongestWait => DeviceTime.SteadyUtcNow - Time + LongestSleep;

    /// <summary>Whether the device's clock has jumped forward since then.</summary>
    public bool MayHaveSlept => DeviceTime.Shift > Shift && DeviceTime.HasJumpedSince(Shift);

    private TimeSpan LongestSleep => DeviceTime.Shift > Shift ? DeviceTime.Shift - Shift : TimeSpan.Zero;
}
