using System.Text;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>The bundles of the A/B tests, each with the manifest by which a game knows whether it has the current one.</summary>
public sealed class ABTestFiles(string folder)
{
    /// <summary>Removes the files of the last build, so that a test that was deleted is no longer delivered.</summary>
    public void Clear()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    /// <param name="write">Writes the bundle to a path.</param>
    public async Task Add(string name, Func<string, Task> write)
    {
        var path = Path.Combine(folder, name);
        await write(path);

        // The first hash is the file's, the second that of its format.
        string[] hashes = [BundleHash.Of(File.ReadAllBytes(path)), BundleHash.Of(Encoding.UTF8.GetBytes(BundlePacker.Version))];
        File.WriteAllLines(
            path + ABTestManager.MANIFEST_EXTENSION,
            hashes.Select(hash => ABTestManager.MANIFEST_HASH_PREFIX + hash)
        );
    }
}
