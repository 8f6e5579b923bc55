using System.Collections;

namespace Tessaro.Core;

/// <summary>Replacements that don't contradict each other, made one after the other.</summary>
public sealed class CharacterSubstitutes : IEnumerable<CharacterSubstitute>
{
    private readonly List<CharacterSubstitute> substitutes = [];

    public int Count => substitutes.Count;

    /// <returns>False where one for the same target, or the way back, is there already.</returns>
    public bool AddSubstitute(string target, string substitute)
    {
        if (ContainsSubstitute(target, substitute))
            return false;

        substitutes.Add(new CharacterSubstitute(target, substitute));
        return true;
    }

    public bool ContainsSubstitute(string target, string substitute) =>
        substitutes.Exists(known => HasConflict(known, target, substitute));

    public static bool HasConflict(CharacterSubstitute charSub, string target, string substitute) =>
        charSub.target == target || charSub == new CharacterSubstitute(substitute, target);

    public bool RemoveSubstitute(CharacterSubstitute sub) => substitutes.Remove(sub);

    public string Substitute(string source) =>
        substitutes.Aggregate(source, static (text, entry) =>
            text.Replace(entry.target, entry.substitute, StringComparison.Ordinal)
        );

    public IEnumerator<CharacterSubstitute> GetEnumerator() => substitutes.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>What to write in place of what.</summary>
public readonly record struct CharacterSubstitute(string target, string substitute);
