using Tessaro.Engine;

namespace Vantor;

/// <summary>A downloaded bundle and its manifest on their way to the disk; any thread may save them.</summary>
public sealed class AssetBundleSave(string filePath, byte[]? bundleBytes, string? manifestContents)
{
    public const string MANIFEST_EXTENSION = ".manifest";

    /// <exception cref="IOException">The disk is full, or the folder isn't there.</exception>
    public void Save()
    {
        if (bundleBytes is null || string.IsNullOrEmpty(manifestContents))
            return;

        SafeFile.Write(filePath, bundleBytes);
        SafeFile.Write(filePath + MANIFEST_EXTENSION, System.Text.Encoding.UTF8.GetBytes(manifestContents));
    }
}
