using System.Runtime.CompilerServices;

namespace Vantor.ContentTools.Tests;

/// <summary>Where the game's real content lies.</summary>
internal static class Repository
{
    public static string Content => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../content"));

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
