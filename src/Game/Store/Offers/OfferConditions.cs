namespace Vantor;

public enum ComparisonType
{
    lt = 0,
    lteq = 1,
    eq = 2,
    gteq = 3,
    gt = 4,
}

public interface IComparableConditionData : IOfferConditionData
{
    ComparisonType comparisonType { get; }

    double comparisonValue { get; }
}

/// <summary>A condition, with the amount that was measured when it was created.</summary>
public interface IOfferCondition
{
    IOfferConditionData data { get; }

    bool Evaluate();
}

/// <summary>What must hold for an offer to appear.</summary>
public interface IOfferConditionData : IVantorStaticData
{
    IOfferCondition CreateOfferCondition(OfferManager offerManager);

    /// <summary>For the server, which has no manager.</summary>
    IOfferCondition CreateOfferCondition(VantorContent content);
}

/// <summary>A condition that compares no number.</summary>
public interface ISpecificOfferConditionData : IOfferConditionData;

public sealed class AccountAgeCondition(AccountAgeConditionData record) : ComparableOfferCondition(record);

[DataProviderGenerator("AccountAgeConditionData", automap: true)]
public sealed class AccountAgeConditionData : ComparableOfferConditionData
{
    public AccountAgeConditionData() { }

    public AccountAgeConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public AccountAgeConditionData(AccountAgeConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static AccountAgeConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new AccountAgeCondition(this);
}

/// <summary>Compares an amount with the record's value. The conditions about time measure nothing, so theirs is 0.</summary>
public class ComparableOfferCondition(ComparableOfferConditionData record, double inputAmount = 0) : OfferCondition(record)
{
    public override bool Evaluate() =>
        record.comparisonType switch
        {
            ComparisonType.lt => inputAmount < record.comparisonValue,
            ComparisonType.lteq => inputAmount <= record.comparisonValue,
            ComparisonType.eq => inputAmount == record.comparisonValue,
            ComparisonType.gteq => inputAmount >= record.comparisonValue,
            ComparisonType.gt => inputAmount > record.comparisonValue,
            _ => throw new InvalidDataException("ComparableOfferCondition comparision type not specified"),
        };
}

/// <summary>Met when the measured amount compares with the record's value as the record says.</summary>
public abstract class ComparableOfferConditionData : OfferConditionData, IComparableConditionData
{
    protected ComparableOfferConditionData() { }

    protected ComparableOfferConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, dataName)
    {
        this.comparisonType = comparisonType;
        this.comparisonValue = comparisonValue;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty(writeTypeCast: typeof(ConditionComparisonTypeBuffer))]
    public ComparisonType comparisonType { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double comparisonValue { get; set; }
}

/// <summary>A season counts as completed when the player is past its first place in the content, or when it has none.</summary>
public sealed class EpisodeCompleteCondition(EpisodeCompleteConditionData record, VantorContent content) : OfferCondition(record)
{
    public override bool Evaluate()
    {
        var saved = content.vantorContentSavedData;
        var reached = (saved.currentSeasonPlaythroughCount, saved.currentSeasonIndex);
        return reached.CompareTo(FindPlace()) > 0 == record.shouldComplete;
    }

    private (int Playthrough, int SeasonIndex) FindPlace() =>
        (
            from season in content.vantorContentData.playthroughDatas.Index()
            from pair in season.Item.playthroughSeasonPairs
            where pair.seasonDataId == record.episodeId
            select (pair.playthrough, season.Index)
        ).FirstOrDefault((-1, -1));
}

/// <summary>Holds while a season has been completed, or while it hasn't.</summary>
[DataProviderGenerator("EpisodeCompleteConditionData", automap: true)]
public sealed class EpisodeCompleteConditionData : OfferConditionData, ISpecificOfferConditionData
{
    public EpisodeCompleteConditionData() { }

    public EpisodeCompleteConditionData(EpisodeCompleteConditionData other)
        : base(NewId.Text(), other.dataName)
    {
        episodeId = other.episodeId;
        shouldComplete = other.shouldComplete;
    }

    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string episodeId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool shouldComplete { get; set; }

    public static EpisodeCompleteConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new EpisodeCompleteCondition(this, content);
}

public sealed class NumGoalsCompleteCondition(NumGoalsCompleteConditionData record, VantorContent content)
    : ComparableOfferCondition(record, content.currentSeason?.seasonSavedData.GetNumberOfCompletedGoals() ?? 0);

/// <summary>Compares the completed goals of the season.</summary>
[DataProviderGenerator("NumGoalsCompleteConditionData", automap: true)]
public sealed class NumGoalsCompleteConditionData : ComparableOfferConditionData
{
    public NumGoalsCompleteConditionData() { }

    public NumGoalsCompleteConditionData(string id, string dataName, ComparisonType comparisonType, double comparisonValue)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public NumGoalsCompleteConditionData(NumGoalsCompleteConditionData other)
        : this(NewId.Text(), "", other.comparisonType, other.comparisonValue) { }

    public static NumGoalsCompleteConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new NumGoalsCompleteCondition(this, content);
}

public abstract class OfferCondition(IOfferConditionData data) : IOfferCondition
{
    public IOfferConditionData data { get; } = data;

    public abstract bool Evaluate();
}

[GuidReferenceable(typeof(IOfferConditionData))]
public abstract class OfferConditionData : IOfferConditionData
{
    protected OfferConditionData() { }

    protected OfferConditionData(string id, string dataName)
    {
        this.id = id;
        this.dataName = dataName;
    }

    [field: CSVDataProviderProperty("OfferConditionData"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A condition has no state.");

    public IOfferCondition CreateOfferCondition(OfferManager offerManager) => CreateOfferCondition(offerManager.content!);

    public abstract IOfferCondition CreateOfferCondition(VantorContent content);
}

public sealed class TimeSinceLastLogInCondition(TimeSinceLastLogInConditionData record) : ComparableOfferCondition(record);

[DataProviderGenerator(
    "TimeSinceLastLoginConditionData",
    automap: true,
    bufferOverride: typeof(TimeSinceLastLoginCondtionDataBuffer)
)]
public sealed class TimeSinceLastLogInConditionData : ComparableOfferConditionData
{
    public TimeSinceLastLogInConditionData() { }

    public TimeSinceLastLogInConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public TimeSinceLastLogInConditionData(TimeSinceLastLogInConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static TimeSinceLastLogInConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastLogInCondition(this);
}

public sealed class TimeSinceLastPurchaseCondition(TimeSinceLastPurchaseConditionData record) : ComparableOfferCondition(record);

[DataProviderGenerator("TimeSinceLastPurchaseConditionData", automap: true)]
public sealed class TimeSinceLastPurchaseConditionData : ComparableOfferConditionData
{
    public TimeSinceLastPurchaseConditionData() { }

    public TimeSinceLastPurchaseConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, comparisonType, comparisonValue, dataName) { }

    public TimeSinceLastPurchaseConditionData(TimeSinceLastPurchaseConditionData other)
        : this(NewId.Text(), other.comparisonType, other.comparisonValue, "") { }

    public static TimeSinceLastPurchaseConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new TimeSinceLastPurchaseCondition(this);
}
