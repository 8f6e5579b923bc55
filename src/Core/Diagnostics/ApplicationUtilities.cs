using System.Runtime.InteropServices;

namespace Tessaro.Core;

/// <summary>The platforms that servers and stores tell apart.</summary>
public enum RuntimePlatform
{
    OSXEditor = 0,
    WindowsEditor = 7,
    IOS = 8,
    Android = 11,
}

public static class ApplicationUtilities
{
    /// <summary>The platform that servers and stores are told.</summary>
    public static RuntimePlatform platform => RuntimePlatform.Android;

    /// <summary>The program's version, as servers get to see it.</summary>
    public static string version => typeof(ApplicationUtilities).Assembly.GetName().Version!.ToString(3);
}

/// <summary>What services are told of this device.</summary>
public static class ThisDevice
{
    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static string System => RuntimeInformation.OSDescription;
}
