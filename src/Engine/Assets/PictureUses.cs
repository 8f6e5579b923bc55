namespace Tessaro.Engine;

/// <summary>Which parts of which pictures views show, so that the packer cuts out these and no others.</summary>
public sealed class PictureUses
{
    private readonly Dictionary<string, HashSet<string>> parts = [];
    private readonly Dictionary<string, HashSet<string>> cuts = [];
    private readonly Dictionary<string, HashSet<string>> leftOut = [];

    /// <summary>Groups shown by themselves; the whole picture is "".</summary>
    public IReadOnlySet<string> PartsOf(string picture) => parts.GetValueOrDefault(KeyOf(picture)) ?? [];

    /// <summary>Groups that skeletons move or leave out by themselves.</summary>
    public IReadOnlySet<string> CutsOf(string picture) => cuts.GetValueOrDefault(KeyOf(picture)) ?? [];

    /// <summary>Groups that no skeleton shows.</summary>
    public IReadOnlySet<string> LeftOutOf(string picture) => leftOut.GetValueOrDefault(KeyOf(picture)) ?? [];

    internal void AddPart(string picture, string part) => Add(parts, picture, [part]);

    internal void AddFigure(string picture, IEnumerable<string> moved, IReadOnlyCollection<string> without)
    {
        Add(cuts, picture, moved);
        Add(cuts, picture, without);
        if (!leftOut.TryAdd(KeyOf(picture), [.. without]))
            leftOut[KeyOf(picture)].IntersectWith(without);
    }

    /// <summary>An event's picture and the one that it replaces are shown by the same views, so both need the same parts.</summary>
    private static string KeyOf(string picture) => AssetPath.Inner(picture);

    private static void Add(Dictionary<string, HashSet<string>> to, string picture, IEnumerable<string> ids)
    {
        if (!to.TryGetValue(KeyOf(picture), out var known))
            to[KeyOf(picture)] = known = [];
        known.UnionWith(ids);
    }
}
