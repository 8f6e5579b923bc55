namespace Tessaro.Core;

/// <summary>The platforms that servers and stores tell apart.</summary>
public enum RuntimePlatform
{
    IOS = 8,
    Android = 11,
}
