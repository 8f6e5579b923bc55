namespace Tessaro.Engine;

/// <summary>
/// OpenGL also works without a graphics card, but then it takes twice the processor's time of drawing without it, 150 MB of
/// memory, and long frames for each new picture.
/// </summary>
internal static class GraphicsCard
{
    /// <summary>What Linux shows of a card; the last two are a maker's own driver and that of a Linux inside Windows.</summary>
    private static readonly string[] Devices = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    /// <summary>Parts of the names by which drivers say that they have no card.</summary>
    private static readonly string[] Substitutes =
    [
        "llvmpipe",
        "softpipe",
        "SwiftShader",
        "Software",
        "GDI Generic",
        "Basic Render",
    ];

    /// <summary>Known without opening OpenGL, whose libraries would stay in memory.</summary>
    public static bool IsMissing => OperatingSystem.IsLinux() && !Array.Exists(Devices, Path.Exists);

    /// <param name="renderer">The name that OpenGL gives for what draws.</param>
    public static bool IsSubstitute(string renderer) =>
        Array.Exists(Substitutes, name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));
}
