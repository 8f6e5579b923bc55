using System.Runtime.InteropServices;

namespace Tessaro.Core;

/// <summary>How this device introduces itself.</summary>
public static class Device
{
    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static string System => RuntimeInformation.OSDescription;
}
