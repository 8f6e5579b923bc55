using System.Collections.Concurrent;
using System.Text;
using System.Xml.Linq;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// The bundles of one source in the output folder, with the manifest that lists them. Beside them stands what each was
/// made from, by which an unchanged one is known.
/// </summary>
public sealed class BundleFolder(string folder, string source)
{
    private readonly ConcurrentDictionary<string, string> kept = new();

    private string Folder => Path.Combine(folder, source);

    private string InputsFolder => Path.Combine(folder, "..", "..", "cache", source);

    /// <param name="inputs">Another text for each other content.</param>
    /// <param name="write">Writes the bundle to a path.</param>
    public void Update(string bundle, string inputs, Action<string> write)
    {
        var path = Path.Combine(Folder, bundle);
        var inputsPath = Path.Combine(InputsFolder, bundle);
        if (!File.Exists(path) || !File.Exists(inputsPath) || File.ReadAllText(inputsPath) != inputs)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(inputsPath)!);
            File.Delete(inputsPath); // a build that is broken off leaves no half bundle behind that looks finished
            write(path);
            File.WriteAllText(inputsPath, inputs);
        }

        kept[bundle] = BundleHash.Of(File.ReadAllBytes(path));
    }

    /// <summary>Writes the manifest and removes bundles that are no longer made.</summary>
    public void Finish()
    {
        var manifest = new XElement(nameof(BundleManifest), kept.OrderBy(one => one.Key, StringComparer.Ordinal)
            .Select(one => new XElement("bundle", new XAttribute("name", one.Key), new XAttribute("hash", one.Value))));
        BundleWriter.WriteSingle(Path.Combine(Folder, source), BundleManifest.AssetName, manifest.ToString());

        foreach (var path in Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(Folder, path).Replace('\\', '/');
            if (name != source && !kept.ContainsKey(name)) File.Delete(path);
        }
    }
}
