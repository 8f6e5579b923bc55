namespace Vantor.Server;

/// <summary>
/// Tells the server's save keys from the game's. A key is the server's when a kept field is one of its parts between the dots, or
/// all of it. Then only rules write it, and what the game sends for it is ignored. Every other key is stored as the game sends it,
/// and the model of the replay never sees it.
/// </summary>
internal sealed class KeptFields
{
    private readonly HashSet<string> fields = new(StringComparer.Ordinal);

    public void Add(params string[] names) => fields.UnionWith(names);

    /// <summary>Asked for each of the thousands of keys in a batch, so it allocates nothing.</summary>
    public bool Covers(ReadOnlySpan<char> key)
    {
        var lookup = fields.GetAlternateLookup<ReadOnlySpan<char>>();
        for (var dot = key.LastIndexOf('.'); dot >= 0; dot = key.LastIndexOf('.'))
        {
            if (lookup.Contains(key[(dot + 1)..]))
                return true;

            key = key[..dot];
        }

        return lookup.Contains(key);
    }
}
