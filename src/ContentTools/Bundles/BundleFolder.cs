using System.Collections.Concurrent;
using System.Threading.Tasks;
using System.Xml.Linq;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// The bundles that are delivered from one folder, with the manifest that lists them and has the folder's name.
/// </summary>
/// <param name="cache">Where stands what each bundle was made from, by which an unchanged one is known.</param>
public sealed class BundleFolder(string folder, string cache)
{
    private readonly ConcurrentDictionary<string, string> kept = new();

    private string Manifest => Path.GetFileName(folder);

    /// <param name="inputs">Another text for each other content.</param>
    /// <param name="write">Writes the bundle to a path.</param>
    public async Task Update(string bundle, string inputs, Func<string, Task> write)
    {
        var path = Path.Combine(folder, bundle);
        var inputsPath = Path.Combine(cache, bundle);
        if (!File.Exists(path) || !File.Exists(inputsPath) || File.ReadAllText(inputsPath) != inputs)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(inputsPath)!);
            File.Delete(inputsPath); // a build that is broken off leaves no half bundle behind that looks finished
            await write(path);
            File.WriteAllText(inputsPath, inputs);
        }

        kept[bundle] = BundleHash.Of(File.ReadAllBytes(path));
    }

    /// <summary>Writes the manifest and removes bundles that are no longer made.</summary>
    public void Finish()
    {
        var manifest = new XElement(
            nameof(BundleManifest),
            kept.OrderBy(one => one.Key, StringComparer.Ordinal)
                .Select(one => new XElement("bundle", new XAttribute("name", one.Key), new XAttribute("hash", one.Value)))
        );
        BundleWriter.WriteSingle(Path.Combine(folder, Manifest), BundleManifest.AssetName, manifest.ToString());

        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, path).Replace('\\', '/');
            if (name != Manifest && !kept.ContainsKey(name))
                File.Delete(path);
        }
    }
}
