namespace Tessaro.Core;

public static class ApplicationUtilities
{
    /// <summary>As which platform this build presents itself to servers and stores.</summary>
    public static RuntimePlatform platform => RuntimePlatform.Android;
}
