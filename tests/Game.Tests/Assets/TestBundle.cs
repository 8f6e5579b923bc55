/*
 * Builds small zip bundles in memory for the asset tests. Make writes an index and then the files,
 * and Manifest wraps the list of other bundles' hashes in a bundle of its own. Equal input gives
 * equal bytes, so a test can publish the same content twice and expect one hash.
 */
using System.IO.Compression;
using System.Text;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>Bundles as the build writes them, of a few files.</summary>
internal static class TestBundle
{
    // Bundles of the same content must have the same hash, however far apart they are made.
    private static readonly DateTimeOffset FileTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <param name="files">whole asset names with their texts</param>
    public static byte[] Make(params (string Name, string Text)[] files)
    {
        using var stream = new MemoryStream();
        // The archive must be disposed before the stream is read, since a zip's directory is only
        // written then; leaveOpen keeps the stream usable afterwards.
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write(archive, BundleIndex.FileName, $"<BundleIndex>{string.Concat(files.Select(Listed))}</BundleIndex>");
            foreach (var (name, text) in files)
                Write(archive, name, text);
        }

        return stream.ToArray();
    }

    public static byte[] Manifest(IEnumerable<(string Name, byte[] Bytes)> bundles)
    {
        // The hash covers the whole zip, not the texts in it.
        var listed = bundles.Select(bundle => $"""<bundle name="{bundle.Name}" hash="{BundleHash.Of(bundle.Bytes)}"/>""");
        return Make((BundleManifest.AssetName, $"<BundleManifest>{string.Concat(listed)}</BundleManifest>"));
    }

    /// <summary>
    /// Hashes the same UTF-8 bytes that Write stores. Names go into the XML unescaped, so they must
    /// hold no quotes or ampersands.
    /// </summary>
    private static string Listed((string Name, string Text) file) =>
        $"""
            <file name="{file.Name}" hash="{BundleHash.Of(Encoding.UTF8.GetBytes(file.Text))}"/>
            <asset name="{file.Name}" kind="{KindOf(file.Name)}" file="{file.Name}"/>
            """;

    private static AssetKind KindOf(string name) =>
        Path.GetExtension(name) switch
        {
            ".asset" => AssetKind.Record,
            ".prefab" => AssetKind.Template,
            _ => AssetKind.Other,
        };

    private static void Write(ZipArchive archive, string name, string text)
    {
        var entry = archive.CreateEntry(name);
        entry.LastWriteTime = FileTime;
        using var content = entry.Open();
        content.Write(Encoding.UTF8.GetBytes(text));
    }
}
