namespace Vantor;

/// <summary>
/// All rows that change one number of one target. What is added comes before what multiplies, larger amounts before
/// smaller ones, and among equals the one that registered first.
/// </summary>
internal sealed class ModifierRows
{
    private readonly List<Entry> _entries = [];
    private int _registered;

    public List<IModifier> Modifiers { get; } = [];

    public void Add(ModifierData row, IModifier modifier)
    {
        _entries.Add(new Entry(row, modifier, _registered++));
        if (!Modifiers.Contains(modifier)) Modifiers.Add(modifier);
    }

    public void Remove(IModifier modifier)
    {
        _entries.RemoveAll(entry => entry.Modifier == modifier);
        Modifiers.Remove(modifier);
    }

    /// <param name="upgradeModifier">The one modifier that counts as <paramref name="additionalLevels"/> higher than it is.</param>
    public void Apply(ref double value, int additionalLevels, IModifier? upgradeModifier)
    {
        Order();
        foreach (var entry in _entries)
            entry.Modifier.ApplyModifiers(entry.Row, ref value, entry.Modifier == upgradeModifier ? additionalLevels : 0);
    }

    /// <summary>Amounts change with every upgrade, but hardly ever their order: inserting costs one look at each.</summary>
    private void Order()
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            var entry = _entries[i] with { Amount = _entries[i].Row.GetAmount() };
            var place = i;
            for (; place > 0 && entry.ComesBefore(_entries[place - 1]); place--) _entries[place] = _entries[place - 1];
            _entries[place] = entry;
        }
    }

    private readonly record struct Entry(ModifierData Row, IModifier Modifier, int Registered)
    {
        public double Amount { get; init; }

        public bool ComesBefore(in Entry other)
        {
            if (Row.modifierType != other.Row.modifierType) return Row.modifierType < other.Row.modifierType;
            return Amount != other.Amount ? Amount > other.Amount : Registered < other.Registered;
        }
    }
}
