using System.Runtime.CompilerServices;

namespace Vantor.Play;

/// <summary>Folders of the working copy that this project was built from.</summary>
public static class Repository
{
    private static readonly string Root = Path.GetFullPath(Path.Combine(ThisFile(), "../../../.."));

    public static string Content => Path.Combine(Root, "content");

    /// <summary>Where the build puts the packed content.</summary>
    public static string BuiltContent => Path.Combine(Root, "out", "content");

    public static string Saves => Path.Combine(Root, "out", "saves");

    /// <summary>What the game's first version saved. Nothing can record it again.</summary>
    public static string FirstVersion => Path.Combine(Root, "tests", "Play", "Saves", "FirstVersion");

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
