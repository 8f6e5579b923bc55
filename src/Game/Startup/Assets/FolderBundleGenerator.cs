namespace Vantor;

/// <summary>The bundles that lie in a folder beside its manifest, which has the folder's name.</summary>
public class FolderBundleGenerator(string folder) : AssetBundleGeneratorBase
{
    public override IReadOnlyList<string> bundleList =>
        !Directory.Exists(folder)
            ? []
            :
            [
                .. Directory
                    .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                    .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
                    .Where(name => name != Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)))
                    .Order(StringComparer.Ordinal),
            ];
}
