/*
 * Maps target ids and categories to the rows that change them, and hands those out as
 * ModifierRows, which order and apply them. AddTarget and Add each walk the other side's
 * collection, so every known target holds the matching rows of every registered modifier. Named
 * targets must be added before the modifiers that name them.
 */
namespace Vantor;

/// <summary>Knows which modifiers change which number of which target, in the order in which they apply.</summary>
internal sealed class ModifierRegistry
{
    private readonly Dictionary<string, Target> _targets = [];
    private readonly List<IModifier> _modifiers = [];

    /// <summary>A target that arrives late gets the modifiers that were registered before.</summary>
    public void AddTarget(string modifiableId)
    {
        if (_targets.ContainsKey(modifiableId)) return;

        var target = new Target(modifiableId);
        _targets.Add(modifiableId, target);
        foreach (var modifier in _modifiers) target.Add(modifier);
    }

    /// <summary>
    /// A modifier counts once however often it is added. The target check precedes the first
    /// change, so a KeyNotFoundException leaves the registry as it was.
    /// </summary>
    public void Add(IModifier modifier)
    {
        if (_modifiers.Contains(modifier)) return;

        RequireTargets(modifier);
        _modifiers.Add(modifier);
        foreach (var target in _targets.Values) target.Add(modifier);
    }

    /// <summary>
    /// Takes the modifier out of the list as well as the targets; otherwise a target added later
    /// would receive it again.
    /// </summary>
    public void Remove(IModifier modifier)
    {
        _modifiers.Remove(modifier);
        foreach (var target in _targets.Values) target.Remove(modifier);
    }

    public void Clear()
    {
        _targets.Clear();
        _modifiers.Clear();
    }

    public List<IModifier>? Naming(string modifiableId) => _targets.GetValueOrDefault(modifiableId)?.Named;

    /// <summary>
    /// Null means an unknown target or a category that never had a row. Removal empties the rows
    /// but keeps their object.
    /// </summary>
    public ModifierRows? Affecting(string modifiableId, string category) =>
        _targets.TryGetValue(modifiableId, out var target) ? target.Rows(category) : null;

    /// <summary>
    /// Rows that affect all need no target, so they pass even in an empty registry.
    /// </summary>
    private void RequireTargets(IModifier modifier)
    {
        foreach (var row in modifier.modifierData.modifierDatas)
        {
            if (!row.affectAll && !_targets.ContainsKey(row.modifiableId))
                throw new KeyNotFoundException($"_modifierLookup couldn't find {row.modifiableId} in {row.modifierCategory}");
        }
    }

    private sealed class Target(string id)
    {
        private readonly Dictionary<string, ModifierRows> _rowsByCategory = [];

        /// <summary>Those that name this target, not merely every target.</summary>
        public List<IModifier> Named { get; } = [];

        public ModifierRows? Rows(string category) => _rowsByCategory.GetValueOrDefault(category);

        public void Add(IModifier modifier)
        {
            foreach (var row in modifier.modifierData.modifierDatas)
            {
                if (!row.affectAll && row.modifiableId != id) continue;

                // Rows are created per category on first use.
                if (!_rowsByCategory.TryGetValue(row.modifierCategory, out var rows))
                    _rowsByCategory.Add(row.modifierCategory, rows = new ModifierRows());
                rows.Add(row, modifier);
                if (!row.affectAll && !Named.Contains(modifier)) Named.Add(modifier);
            }
        }

        public void Remove(IModifier modifier)
        {
            Named.Remove(modifier);
            foreach (var rows in _rowsByCategory.Values) rows.Remove(modifier);
        }
    }
}
