/*
 * Keeps, for each target and category, the ordered rows that change that number, so that a formula
 * finds them with two dictionary lookups. Targets and modifiers can arrive in either order for
 * rows that affect all, but a row that names a target needs that target first. Each Target sorts a
 * modifier's rows into one ModifierRows per category, and ModifierRows puts them in order just
 * before it applies them. Clearing forgets both sides, and CreateCache brings back only the
 * targets.
 */
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Knows which modifiers change which number of which target, in the order in which they apply.</summary>
public sealed class ModifierCache
{
    private readonly Dictionary<string, Target> targets = [];
    /// <summary>
    /// Kept in order of registration, so that a late target receives its rows in that order and
    /// ties resolve as they do elsewhere.
    /// </summary>
    private readonly List<IModifier> modifiers = [];

    public void CreateCache(IDataManager dataManager)
    {
        foreach (var modifiableData in dataManager.GetAllData<IModifiableData>())
            AddModifiableData(modifiableData);
    }

    /// <summary>A target that arrives late gets the modifiers that were registered before.</summary>
    public void AddModifiableData(IModifiableData modifiableData)
    {
        // The first record with an id wins; a second one is dropped together with its new Target,
        // and the existing rows stay.
        var target = new Target(modifiableData.modifiableId);
        if (!targets.TryAdd(modifiableData.modifiableId, target))
            return;

        foreach (var modifier in modifiers)
            target.Add(modifier);
    }

    public void AddModifier(IModifier modifier)
    {
        if (modifiers.Contains(modifier))
            return;

        // Checked before anything is stored, so a modifier that throws here leaves the cache
        // unchanged.
        RequireTargets(modifier);
        modifiers.Add(modifier);
        foreach (var target in targets.Values)
            target.Add(modifier);
    }

    public void RemoveModifier(IModifier modifier)
    {
        modifiers.Remove(modifier);
        foreach (var target in targets.Values)
            target.Remove(modifier);
    }

    public void ClearCache()
    {
        targets.Clear();
        modifiers.Clear();
    }

    /// <summary>Those that name the target, not merely every target.</summary>
    public List<IModifier>? GetModifiersAffectingId(string modifiableId) => targets.GetValueOrDefault(modifiableId)?.Named;

    /// <summary>
    /// Null if the target is unknown or never had a row of this category; after its modifiers are
    /// removed, an empty list. It is the cache's own list, which changes with later registrations
    /// and must not be edited by callers.
    /// </summary>
    public List<IModifier>? GetModifiersAffectingId(string modifiableId, string category) =>
        GetModifierDatasAffectingId(modifiableId, category)?.Modifiers;

    internal ModifierRows? GetModifierDatasAffectingId(string modifiableId, string category) =>
        targets.TryGetValue(modifiableId, out var target) ? target.Rows(category) : null;

    private void RequireTargets(IModifier modifier)
    {
        foreach (var row in modifier.modifierData.modifierDatas)
        {
            if (!row.affectAll && !targets.ContainsKey(row.modifiableId))
                throw new KeyNotFoundException($"_modifierLookup couldn't find {row.modifiableId} in {row.modifierCategory}");
        }
    }

    private sealed class Target(string id)
    {
        private readonly Dictionary<string, ModifierRows> rowsByCategory = [];

        public List<IModifier> Named { get; } = [];

        public ModifierRows? Rows(string category) => rowsByCategory.GetValueOrDefault(category);

        /// <summary>
        /// Files each row that affects all or names this target. A modifier with several such rows
        /// adds them all, but appears in Named once.
        /// </summary>
        public void Add(IModifier modifier)
        {
            foreach (var row in modifier.modifierData.modifierDatas)
            {
                if (!row.affectAll && row.modifiableId != id)
                    continue;

                if (!rowsByCategory.TryGetValue(row.modifierCategory, out var rows))
                    rowsByCategory.Add(row.modifierCategory, rows = new ModifierRows());
                rows.Add(row, modifier);
                if (!row.affectAll && !Named.Contains(modifier))
                    Named.Add(modifier);
            }
        }

        public void Remove(IModifier modifier)
        {
            Named.Remove(modifier);
            foreach (var rows in rowsByCategory.Values)
                rows.Remove(modifier);
        }
    }
}

/// <summary>
/// All rows that change one number of one target. What is added comes before what multiplies, larger amounts before
/// smaller ones, and among equals the one that registered first.
/// </summary>
internal sealed class ModifierRows
{
    private readonly List<Entry> entries = [];
    /// <summary>
    /// Only counts up, even after removals, so a later row always gets a higher number and loses
    /// ties to earlier ones.
    /// </summary>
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
        // The span points into the list's own storage, so sorting it sorts the list. No row may be
        // added or removed until the loop ends, which means a modifier must not register or
        // unregister while it applies.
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

        /// <summary>
        /// The registration number settles equal type and amount, so the order is definite.
        /// Otherwise the lower enum value goes first, Additive before Multiplicative, and then the
        /// larger amount.
        /// </summary>
        public readonly bool ComesBefore(in Entry other)
        {
            if (Amount == other.Amount && Row.modifierType == other.Row.modifierType)
                return registered < other.registered;

            return Row.modifierType == other.Row.modifierType ? Amount > other.Amount : Row.modifierType < other.Row.modifierType;
        }
    }
}
