using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>The gang in its alley, and every widget at work.</summary>
public static class Showcase
{
    public static void Open(Stage stage) { }
}
