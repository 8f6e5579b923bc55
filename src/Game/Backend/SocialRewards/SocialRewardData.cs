namespace Vantor;

/// <summary>One of the game's social pages, and what the player gets once for following it.</summary>
public sealed class SocialRewardData : ISocialRewardData, IVantorStaticData
{
    public SocialRewardData() { }

    public SocialRewardData(SocialRewardData other)
    {
        id = NewId.Text();
        (dataName, rewardId, labelLocId, url, image) = (other.dataName, other.rewardId, other.labelLocId, other.url, other.image);
    }

    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    public string rewardId { get; set; } = "";

    public string labelLocId { get; set; } = "";

    /// <summary>Comes from a downloaded file: open it only if it is a web address.</summary>
    public string url { get; set; } = "";

    public string image { get; set; } = "";

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The player's record keeps which pages were followed.");
}
