namespace Vantor;

/// <summary>What the end of a season pays, by the power the player has reached.</summary>
[GuidReferenceable(typeof(AscensionRewardData))]
public class AscensionRewardData : IStaticData
{
    public AscensionRewardData()
        : this("", false, [], []) { }

    public AscensionRewardData(
        string id,
        bool allowAsRewardWhenUnowned,
        string[] availableCurrencyIds,
        AscensionRewardGroup[] ascensionRewardGroups
    )
    {
        this.id = id;
        this.allowAsRewardWhenUnowned = allowAsRewardWhenUnowned;
        this.availableCurrencyIds = availableCurrencyIds;
        this.ascensionRewardGroups = ascensionRewardGroups;
    }

    public AscensionRewardData(AscensionRewardData other)
        : this(NewId.Text(), other.allowAsRewardWhenUnowned, other.availableCurrencyIds, other.ascensionRewardGroups) { }

    [field: CSVDataProviderProperty("AscensionReward"), FlatBufferProviderProperty]
    public string id { get; }

    /// <summary>Whether card rewards of a rarity may pay cards that the player doesn't own yet.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool allowAsRewardWhenUnowned { get; }

    /// <summary>The cards that card rewards of a rarity may pay.</summary>
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string[] availableCurrencyIds { get; }

    /// <summary>In ascending order of the power they require.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public AscensionRewardGroup[] ascensionRewardGroups { get; }

    public bool isContentSpecific => false;

    public static AscensionRewardData Create() => new(NewId.Text(), false, [], []);

    /// <summary>The rewards of the last group that the power reaches; none below the first.</summary>
    public string[] GetRewardIds(double power) =>
        ascensionRewardGroups.TakeWhile(group => power >= group.ascendPowerRequired).LastOrDefault().rewardIds ?? [];

    public ISavedData CreateSavedData() => throw new NotImplementedException("An ascension reward has no saved state.");
}

[DataProviderGenerator]
public struct AscensionRewardGroup(double ascendPowerRequired, string[] rewardIds)
{
    [CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double ascendPowerRequired = ascendPowerRequired;

    [CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string[] rewardIds = rewardIds;
}

/// <summary>An <see cref="AscensionRewardData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("AscensionRewardData", automap: true, bufferOverride: typeof(AscensionRewardDataBuffer))]
public sealed class VantorAscensionRewardData : AscensionRewardData, IVantorStaticData
{
    public VantorAscensionRewardData() { }

    public VantorAscensionRewardData(
        string id,
        string dataName,
        bool allowAsRewardWhenUnowned,
        string[] availableCurrencyIds,
        AscensionRewardGroup[] ascensionRewardGroups
    )
        : base(id, allowAsRewardWhenUnowned, availableCurrencyIds, ascensionRewardGroups)
    {
        this.dataName = dataName;
    }

    public VantorAscensionRewardData(VantorAscensionRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorAscensionRewardData Create() => new(NewId.Text(), "", false, [], []);
}
