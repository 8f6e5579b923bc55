using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>
/// All rows that change one number of one target. What is added comes before what multiplies, larger amounts before
/// smaller ones, and among equals the one that registered first.
/// </summary>
internal sealed class ModifierRows
{
    private readonly List<Entry> entries = [];
    private int registered;

    public List<IModifier> Modifiers { get; } = [];

    public void Add(ModifierData row, IModifier modifier)
    {
        entries.Add(new Entry(row, modifier, registered++));
        if (!Modifiers.Contains(modifier))
            Modifiers.Add(modifier);
    }

    public void Remove(IModifier modifier)
    {
        entries.RemoveAll(entry => entry.Modifier == modifier);
        Modifiers.Remove(modifier);
    }

    /// <param name="upgradeModifier">The one modifier that counts as <paramref name="additionalLevels"/> higher than it is.</param>
    public void Apply(ref double value, int additionalLevels, IModifier? upgradeModifier)
    {
        var entries = CollectionsMarshal.AsSpan(this.entries);
        Order(entries);
        foreach (ref readonly var entry in entries)
            entry.Modifier.ApplyModifiers(entry.Row, ref value, entry.Modifier == upgradeModifier ? additionalLevels : 0);
    }

    /// <summary>Amounts change with every upgrade, but hardly ever their order: one look at each tells.</summary>
    private static void Order(Span<Entry> entries)
    {
        for (var i = 0; i < entries.Length; i++)
        {
            entries[i].Amount = entries[i].Row.GetAmount();
            for (var place = i; place > 0 && entries[place].ComesBefore(entries[place - 1]); place--)
                (entries[place], entries[place - 1]) = (entries[place - 1], entries[place]);
        }
    }

    private struct Entry(ModifierData row, IModifier modifier, int registered)
    {
        public readonly ModifierData Row = row;
        public readonly IModifier Modifier = modifier;
        public double Amount;
        private readonly int registered = registered;

        public readonly bool ComesBefore(in Entry other)
        {
            if (Amount == other.Amount && Row.modifierType == other.Row.modifierType)
                return registered < other.registered;

            return Row.modifierType == other.Row.modifierType ? Amount > other.Amount : Row.modifierType < other.Row.modifierType;
        }
    }
}
