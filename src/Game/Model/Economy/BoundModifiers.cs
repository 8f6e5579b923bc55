namespace Vantor;

/// <summary>
/// The modifier rows of one owner. Content records are shared by all players, while a row's effect depends on the
/// level that its owner has with this player: so each owner takes rows of its own.
/// </summary>
public sealed class BoundModifiers : IModifierData
{
    public BoundModifiers(IEnumerable<ModifierData> modifierDatas) => this.modifierDatas = [.. modifierDatas];

    /// <param name="level">The owner's current level, which chooses each row's amount.</param>
    public BoundModifiers(ModifierData[] records, Func<int> level)
        : this(ModifierData.Bind(records, level)) { }

    public ModifierData[] modifierDatas { get; }
}
