namespace Vantor.ContentTools;

/// <summary>
/// Which bundle a file goes into, by its folder: "_Global/Prefabs" is the bundle "global/prefabs" and "Fair/event"
/// is "fair/event". The game loads at its start all whose name begins with "global".
/// </summary>
public static class BundleNames
{
    /// <summary>Ships with the program and is shown before anything else can be loaded.</summary>
    public const string Startup = "startup";

    private const string Global = "global";

    /// <summary>Each folder in "_ABTests" is the bundle of one A/B test.</summary>
    private const string ABTests = "abtests/";

    /// <summary>Controls, icons and styles are there from the first screen on, and again in what is downloaded.</summary>
    private const string SharedFolder = "_Global/Interface/";

    /// <summary>The title tune and the clicks of the first dialogs. They lie with all other sounds.</summary>
    private static readonly string[] SharedSounds = ["mus_startup.ogg", "sfx_ui_confirm.wav", "sfx_ui_back.wav"];

    public static IReadOnlyList<string> AllOf(string path) =>
        path.StartsWith(SharedFolder, StringComparison.Ordinal) || SharedSounds.Contains(Path.GetFileName(path))
            ? [Of(path), Startup]
            : [Of(path)];

    private static string Of(string path)
    {
        var folders = path.Split('/')[..^1];
        var names = folders.Take(2).Select(folder => folder.TrimStart('_').ToLowerInvariant()).ToArray();
        if (names.Length == 0)
            return Global;

        return names[0] == Startup ? Startup
            : names.Length == 1 && names[0] == Global ? $"{Global}/common"
            : string.Join('/', names);
    }

    public static bool IsABTest(string bundle) => bundle.StartsWith(ABTests, StringComparison.Ordinal);

    /// <summary>
    /// The folder of the output, with a manifest of its own, that a bundle is delivered from. An A/B test is delivered by itself.
    /// </summary>
    public static string SourceOf(string bundle) =>
        bundle == Startup ? "Local"
        : IsABTest(bundle) ? bundle
        : "Remote";
}
