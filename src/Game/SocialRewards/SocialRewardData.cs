namespace Vantor;

public interface ISocialRewardData : IStaticData
{
    string rewardId { get; }

    string labelLocId { get; }

    string url { get; }

    string image { get; }
}

/// <summary>One of the game's social pages, and what the player gets once for following it.</summary>
[DataProviderGenerator("SocialRewardData", automap: true)]
[GuidReferenceable(typeof(ISocialRewardData))]
public sealed class SocialRewardData : ISocialRewardData, IVantorStaticData
{
    public SocialRewardData() { }

    public SocialRewardData(SocialRewardData other)
    {
        id = NewId.Text();
        (dataName, rewardId, labelLocId, url, image) = (other.dataName, other.rewardId, other.labelLocId, other.url, other.image);
    }

    [field: CSVDataProviderProperty("SocialReward"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string labelLocId { get; set; } = "";

    /// <summary>Comes from a downloaded file: open it only if it is a web address.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string url { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string image { get; set; } = "";

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The player's record keeps which pages were followed.");

    /// <summary>Holds a page that is written in a bundle.</summary>
    public sealed class DataAsset(SocialRewardData record) : CopiedDataAsset<SocialRewardData, ISocialRewardData>(record);
}
