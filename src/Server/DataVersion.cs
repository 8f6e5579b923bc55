using System.Security.Cryptography;
using System.Text;

namespace Vantor.Server;

/// <summary>Names the numbers that a server plays by, so that it never replays a game which has loaded others.</summary>
internal static class DataVersion
{
    /// <summary>What a game sends before it has asked for the settings.</summary>
    public const string None = "-1";

    private const int Letters = 12;

    /// <summary>A hash of the content files and settings. Pictures and sounds don't count.</summary>
    public static string Of(string contentFolder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in FindFiles(contentFolder).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(name));
            hash.AppendData(File.ReadAllBytes(Path.Combine(contentFolder, name)));
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset())[..Letters];
    }

    private static IEnumerable<string> FindFiles(string folder) =>
        Directory.Exists(folder)
            ? Directory
                .EnumerateFiles(folder, "*.bytes", SearchOption.AllDirectories)
                .Concat(Directory.EnumerateFiles(folder, "*.json"))
                .Select(path => Path.GetRelativePath(folder, path).Replace('\\', '/'))
            : [];
}
