using Tessaro.Engine;

namespace Vantor;

public enum ModifierType
{
    Additive = 0,
    Multiplicative = 1,
}

public interface IModifierData
{
    ModifierData[] modifierDatas { get; }
}

/// <summary>
/// One row of what a card, a season or a multiplier changes: whom, which number, and by how much at each level. Rows of the
/// content belong to all players; an owner that applies them makes its own with <see cref="Bind(ModifierData[], Func{int})"/>.
/// </summary>
[DataProviderGenerator(mode: GeneratorMode.FlatBuffer)]
public class ModifierData : IEquatable<ModifierData>
{
    /// <summary>The shortest cycle that modifiers leave, in seconds.</summary>
    public const double MIN_SPEED = 0.01;

    private string guid = "";
    private Func<int>? indexDelegate;

    public ModifierData() { }

    public ModifierData(
        bool affectAll,
        string? modifiableId,
        string modifierCategory,
        ModifierType modifierType,
        double[] amounts
    )
    {
        this.affectAll = affectAll;
        this.modifiableId = modifiableId ?? "";
        this.modifierCategory = modifierCategory;
        this.modifierType = modifierType;
        this.amounts = amounts;
    }

    /// <summary>The row changes every target, whatever <see cref="modifiableId"/> says.</summary>
    [field: FlatBufferProviderProperty]
    public bool affectAll { get; set; }

    [field: FlatBufferProviderProperty, GuidReference(typeof(IBusinessData), typeof(ICurrencyData))]
    public string modifiableId { get; set; } = "";

    /// <summary>One of the categories of <see cref="Economy"/> and <see cref="VantorEconomy"/>.</summary>
    [field: FlatBufferProviderProperty]
    public string modifierCategory { get; set; } = "";

    [field: FlatBufferProviderProperty]
    public ModifierType modifierType { get; set; }

    /// <summary>One for each level of the owner.</summary>
    [field: FlatBufferProviderProperty(write: "amountsOffset")]
    public double[] amounts { get; set; } = [];

    /// <summary>The rows as their new owner's own, which follow the owner's level.</summary>
    public static ModifierData[] Bind(ModifierData[] rows, Func<int> level) => Array.ConvertAll(rows, row => row.Bind(level));

    /// <summary>This row as its new owner's own, which follows the owner's level.</summary>
    public ModifierData Bind(Func<int> level)
    {
        var own = (ModifierData)MemberwiseClone();
        own.Init(NewId.Text(), level);
        return own;
    }

    public void Init(string guid, Func<int> getIndexDelegate)
    {
        this.guid = guid;
        indexDelegate = getIndexDelegate;
    }

    public bool Affects(string targetId, string category) =>
        modifierCategory == category && (affectAll || modifiableId == targetId);

    public int GetIndex() => indexDelegate?.Invoke() ?? throw Unbound("Cannot fetch index");

    public double GetAmount() => GetAmount(indexDelegate?.Invoke() ?? throw Unbound("Cannot fetch modifier amount"));

    /// <summary>The amount at the level; a level outside the table gets the nearest entry.</summary>
    public double GetAmount(int index) =>
        amounts.Length > 0
            ? amounts[Math.Clamp(index, 0, amounts.Length - 1)]
            : throw new IndexOutOfRangeException($"The modifier of {modifierCategory} on '{modifiableId}' has no amounts.");

    public void Apply(ref double value) => Apply(GetAmount(), ref value);

    public void Apply(int index, ref double value)
    {
        if (amounts.Length > 0)
            Apply(GetAmount(index), ref value);
    }

    public void Apply(double amount, ref double value)
    {
        if (modifierCategory == Economy.CATEGORY_BUSINESS_SPEED)
            value = Shorten(value, amount);
        else if (modifierType == ModifierType.Additive)
            value += amount;
        else if (modifierType == ModifierType.Multiplicative)
            value *= amount;
    }

    public bool Equals(ModifierData? other) => other is not null && guid == other.guid;

    public override bool Equals(object? obj) => Equals(obj as ModifierData);

    public override int GetHashCode() => guid.Length == 0 ? 0 : guid.GetHashCode();

    private double Shorten(double seconds, double amount)
    {
        if (modifierType == ModifierType.Additive)
            return Math.Max(MIN_SPEED, seconds - amount);
        if (modifierType != ModifierType.Multiplicative)
            return seconds;
        if (amount != 0)
            return Math.Max(MIN_SPEED, seconds / amount);

        Log.Warning("Speed modifier attempted to divide by Zero, setting speed to cap.");
        return MIN_SPEED;
    }

    private static InvalidOperationException Unbound(string what) =>
        new($"[ModifierData] {what} before the _indexDelegate is set");
}

/// <summary>Something that changes payouts, speeds, costs and powers: a card, a season, the multiplier of a video ad.</summary>
public interface IModifier
{
    IModifierData modifierData { get; }

    void RegisterModifier(IEconomy economy);

    void UnregisterModifier(IEconomy economy);

    /// <summary>Applies all rows of the category that affect the target.</summary>
    /// <param name="additionalLevels">Levels above the current one, to preview an upgrade.</param>
    void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels);

    /// <summary>Applies one row at the modifier's current level.</summary>
    void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels);
}

public interface IModifiable
{
    IModifiableData modifiableData { get; }
}

/// <summary>The record of something that modifiers can name as their target: a scheme, a season.</summary>
public interface IModifiableData
{
    string modifiableId { get; }
}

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
