namespace Tessaro.Engine;

/// <summary>Reads keys like "0: 1, .2: 1.1 out, .4: 1". A value without a time holds throughout.</summary>
internal static class KeyReader
{
    /// <summary>How a value gets to its key; without a word it starts and ends gently.</summary>
    private static readonly Dictionary<string, Ease?> Words = new()
    {
        ["linear"] = Ease.Linear,
        ["in"] = Ease.EaseInQuad,
        ["out"] = Ease.EaseOutQuad,
        ["back"] = Ease.EaseOutBack,
        ["bounce"] = Ease.EaseOutBounce,
        ["elastic"] = Ease.EaseOutElastic,
        ["step"] = null,
    };

    public static ClipTrack Read<T>(
        int target,
        Property<T> property,
        string text,
        Func<string, T> read,
        Func<T, T, float, T>? blend
    )
    {
        if (!text.Contains(':'))
            return new ClipTrack<T>(target, property, [new Key<T>(0, read(text.Trim()), null)], blend);

        return new ClipTrack<T>(target, property, ReadKeys(text, read), blend);
    }

    public static Key<T>[] ReadKeys<T>(string text, Func<string, T> read)
    {
        var keys = text.Split(',').Select(key => ReadKey(key, read)).ToArray();
        for (var i = 1; i < keys.Length; i++)
        {
            if (keys[i].Time < keys[i - 1].Time)
                throw new FormatException("The times must grow from key to key.");
        }

        return keys;
    }

    public static float Number(string text) => Converters.Numbers(text, 1)[0];

    public static bool Flag(string text) =>
        text switch
        {
            "true" => true,
            "false" => false,
            _ => throw new FormatException("Write true or false."),
        };

    private static Key<T> ReadKey<T>(string key, Func<string, T> read)
    {
        var parts = key.Split(':', 2, StringSplitOptions.TrimEntries);
        if (parts.Length < 2)
            throw new FormatException("Write each key as \"time: value\", with commas between them.");

        var time = Number(parts[0]);
        if (time < 0)
            throw new FormatException("A clip begins at 0.");

        var space = parts[1].LastIndexOf(' ');
        return space > 0 && Words.TryGetValue(parts[1][(space + 1)..], out var ease)
            ? new Key<T>(time, read(parts[1][..space].Trim()), ease)
            : new Key<T>(time, read(parts[1]), Ease.EaseInOutQuad);
    }
}

/// <summary>Something of an object that clips can change.</summary>
internal sealed record Property<T>(Func<object, T> Get, Action<object, T> Set);
