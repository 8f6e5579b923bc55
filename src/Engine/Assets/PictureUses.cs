namespace Tessaro.Engine;

/// <summary>Which parts of which pictures views show, so that the packer cuts out these and no others.</summary>
public sealed class PictureUses
{
    private readonly Dictionary<string, HashSet<string>> parts = [];
    private readonly Dictionary<string, HashSet<string>> cuts = [];

    /// <summary>Groups shown by themselves; the whole picture is "".</summary>
    public IReadOnlySet<string> PartsOf(string picture) => parts.GetValueOrDefault(picture) ?? [];

    /// <summary>Groups that skeletons move by themselves.</summary>
    public IReadOnlySet<string> CutsOf(string picture) => cuts.GetValueOrDefault(picture) ?? [];

    internal void AddPart(string picture, string part) => Add(parts, picture, [part]);

    internal void AddCuts(string picture, IEnumerable<string> ids) => Add(cuts, picture, ids);

    private static void Add(Dictionary<string, HashSet<string>> to, string picture, IEnumerable<string> ids)
    {
        if (!to.TryGetValue(picture, out var known)) to[picture] = known = [];
        known.UnionWith(ids);
    }
}
