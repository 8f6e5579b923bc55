using Tessaro.Engine;

namespace Vantor;

/// <summary>A downloaded bundle and its manifest on their way to the disk; any thread may save them.</summary>
public sealed class AssetBundleSave(string filePath, byte[]? bundleBytes, string? manifestContents)
{
    public const string MANIFEST_EXTENSION = ".manifest";

    public string path { get; } = filePath;

    public byte[]? bundle { get; } = bundleBytes;

    public string? manifest { get; } = manifestContents;

    /// <exception cref="IOException">The disk is full, or the folder isn't there.</exception>
    public void Save()
    {
        if (bundle is null || string.IsNullOrEmpty(manifest))
            return;

        SafeFile.Write(path, bundle);
        SafeFile.Write(path + MANIFEST_EXTENSION, System.Text.Encoding.UTF8.GetBytes(manifest));
    }
}
