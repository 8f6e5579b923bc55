namespace Tessaro.Core;

/// <summary>The platforms that servers and stores tell apart.</summary>
public enum RuntimePlatform
{
    OSXEditor = 0,
    WindowsEditor = 7,
    IOS = 8,
    Android = 11,
}
