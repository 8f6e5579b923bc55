namespace Tessaro.Engine;

/// <summary>Finds assets by the ends of their paths in all loaded bundles.</summary>
internal sealed class AssetNames(IReadOnlyList<AssetBundle> bundles, Func<AssetEntry, Type, bool> fits)
{
    private readonly Dictionary<string, List<FoundAsset>> byKey = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The one asset that is meant.</summary>
    /// <exception cref="FormatException">There is none, or several fit.</exception>
    public FoundAsset FindOne(Type type, string name, string askingFile)
    {
        var found = Find(type, name, askingFile);
        if (found.Count == 0)
        {
            var known = byKey.Values.SelectMany(all => all).Where(one => fits(one.Entry, type));
            var suggestion = Problems.Suggest(name, known.Select(one => AssetPath.Key(one.Name)));
            throw new FormatException($"There is no {type.Name} whose path ends like this.{suggestion}");
        }

        if (found.Exists(one => !AssetPath.IsSame(one.Name, found[0].Name)))
        {
            var paths = string.Join(", ", found.Select(one => AssetPath.InFolder(one.Name)));
            throw new FormatException($"Several fit: {paths}. Write more of the path.");
        }

        return found[0];
    }

    /// <summary>As <see cref="FindOne"/>, for an asset that must be there whenever the asking file is shown.</summary>
    /// <exception cref="FormatException">Also when one of the game's own files names what only an event brings.</exception>
    public FoundAsset FindLoadedWith(Type type, string name, string askingFile)
    {
        var found = FindOne(type, name, askingFile);
        if (AssetPath.IsOfGame(askingFile) && !All(name).Exists(one => AssetPath.IsOfGame(one.Name) && fits(one.Entry, type)))
        {
            throw new FormatException(
                $"{AssetPath.InFolder(found.Name)} isn't always loaded when this file is. Move it below _Global, or load it from code."
            );
        }

        return found;
    }

    /// <summary>The assets that a name may mean, the best first.</summary>
    public List<FoundAsset> Find(Type type, string name, string askingFile)
    {
        var fitting = All(name).FindAll(one => fits(one.Entry, type));
        if (fitting.Count < 2)
            return fitting;

        var own = bundles.FirstOrDefault(bundle => bundle.HasFile(askingFile));
        var ranks = fitting.ConvertAll(one =>
            fitting.Where(other => AssetPath.IsSame(other.Name, one.Name)).Min(other => Rank(other, own))
        );
        var best = fitting.Where((_, i) => ranks[i] == ranks.Min());
        return
        [
            .. best.OrderBy(one =>
                AssetPath.IsOfEvent(one.Name) ? 0
                : one.Bundle == own ? 1
                : 2
            ),
        ];
    }

    public List<FoundAsset> All(string name)
    {
        if (byKey.Count == 0)
            ReadBundles();

        return byKey
            .GetValueOrDefault(AssetPath.Key(name))
            ?.FindAll(one => AssetPath.EndsLike(one.Name, name) || Replaces(one.Entry, name))
            ?? [];
    }

    /// <summary>To be called when a bundle has been added or removed.</summary>
    public void Clear() => byKey.Clear();

    /// <summary>The whole name of a view or record of the game also means the event's. For pictures, code names either.</summary>
    private static bool Replaces(AssetEntry entry, string name) =>
        entry.kind is AssetKind.Template or AssetKind.Record
        && AssetPath.IsOfGame(name)
        && AssetPath.IsOfEvent(entry.name)
        && AssetPath.IsSame(entry.name, name);

    /// <summary>What stands in the same bundle is meant before the game's other assets, and those before any other.</summary>
    private static int Rank(FoundAsset one, AssetBundle? own) =>
        one.Bundle == own ? 0
        : AssetPath.IsOfGame(one.Name) ? 1
        : 2;

    private void ReadBundles()
    {
        foreach (var bundle in bundles)
        {
            foreach (var entry in bundle.Entries)
            {
                var key = AssetPath.Key(entry.name);
                if (!byKey.TryGetValue(key, out var all))
                    byKey[key] = all = [];
                all.Add(new FoundAsset(bundle, entry));
            }
        }
    }
}

internal readonly record struct FoundAsset(AssetBundle Bundle, AssetEntry Entry)
{
    public string Name => Entry.name;
}
