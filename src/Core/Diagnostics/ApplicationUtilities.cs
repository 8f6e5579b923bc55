namespace Tessaro.Core;

public static class ApplicationUtilities
{
    /// <summary>The platform that servers and stores are told.</summary>
    public static RuntimePlatform platform => RuntimePlatform.Android;

    /// <summary>The program's version, as servers get to see it.</summary>
    public static string version => typeof(ApplicationUtilities).Assembly.GetName().Version!.ToString(3);
}
