using System.Runtime.InteropServices;

namespace Tessaro.Core;

/// <summary>What services are told of this device.</summary>
public static class Device
{
    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static string System => RuntimeInformation.OSDescription;
}
