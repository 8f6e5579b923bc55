namespace Tessaro.Core;

public static class ApplicationUtilities
{
    /// <summary>As which platform this build presents itself to servers and stores.</summary>
    public static RuntimePlatform platform => RuntimePlatform.Android;

    /// <summary>The program's version, as servers get to see it.</summary>
    public static string version => typeof(ApplicationUtilities).Assembly.GetName().Version!.ToString(3);
}
