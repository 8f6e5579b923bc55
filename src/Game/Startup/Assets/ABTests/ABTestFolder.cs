using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The downloaded A/B tests: a bundle and a manifest for each, and a list with their addresses and end times.</summary>
internal sealed class ABTestFolder
{
    private const string ManifestExtension = AssetBundleSave.MANIFEST_EXTENSION;
    private const string LOCAL_ABTEST_DIR = "ABTESTS";
    private const string META_FILE = "ABTests.meta";

    private readonly string folder = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, LOCAL_ABTEST_DIR);

    public ABTestFolder()
    {
        Directory.CreateDirectory(folder);
        if (!File.Exists(MetaFile))
            WriteList([]);
    }

    /// <summary>The file names of the tests that have a manifest here.</summary>
    public IEnumerable<string> StoredNames =>
        Directory.GetFiles(folder, "*" + ManifestExtension).Select(file => Path.GetFileNameWithoutExtension(file));

    private string MetaFile => Path.Combine(folder, META_FILE);

    public List<ABTestArgs> ReadList() =>
        [.. File.ReadLines(MetaFile).Select(ABTestArgs.Deserialized).Where(test => test.IsSafeToStore).Distinct()];

    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>Null where there is none.</summary>
    public string? ReadManifest(string name) =>
        File.Exists(PathOf(name) + ManifestExtension) ? File.ReadAllText(PathOf(name) + ManifestExtension) : null;

    /// <summary>Replaces the line of the same file: an old end time would have the new bundle deleted.</summary>
    public void List(ABTestArgs test) => WriteList([.. ReadList().Where(other => other.FileName != test.FileName), test]);

    public void Unlist(ABTestArgs test) => WriteList(ReadList().Except([test], comparer: test));

    public void Delete(string name)
    {
        WriteList(ReadList().Where(test => test.FileName != name));
        File.Delete(PathOf(name) + ManifestExtension);
        if (File.Exists(PathOf(name)))
            File.Delete(PathOf(name));
    }

    private void WriteList(IEnumerable<ABTestArgs> tests) =>
        SafeFile.Write(
            MetaFile,
            Encoding.UTF8.GetBytes(string.Concat(tests.Select(test => test.Serialized + Environment.NewLine)))
        );
}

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
