using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Which of their two saves the player keeps.</summary>
public enum SelectAccountOption
{
    none = 0,

    /// <summary>The one of this device.</summary>
    platform = 1,

    /// <summary>The one that the outside account has brought.</summary>
    gameService = 2,
}

/// <summary>The player: who it is, which content is played, and the saved state of every record.</summary>
public interface IUserData
{
    Action? onContentChanged { get; set; }

    bool isNew { get; set; }

    string contentId { get; set; }

    void SetDirty();

    void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback);

    void Cleanup();

    void Clear();

    /// <summary>Writes every record's state into the game save.</summary>
    void ForceSave();

    /// <summary>Writes the state kept under a key of <see cref="GetSavedDataKey{T}"/>.</summary>
    void ForceSave(string key);

    /// <summary>The player's state of a static record; always the same object until it is deleted.</summary>
    ISavedData GetSavedData<T>(string id, IDataManager dataManager)
        where T : class, IStaticData;

    string GetSavedDataKey<T>(string id, IDataManager dataManager)
        where T : class, IStaticData;
}

/// <summary>
/// The running game's player. Signs in at the game server, owns the save and the saved state of every record, and
/// turns them into the state that the server keeps.
/// </summary>
public sealed partial class VantorUserData(
    IBackendManager backendManager,
    VantorGameSave gameSave,
    IEconomy economy,
    IDataManager dataManager
) : IUserData
{
    private readonly SavedRecords records = new(gameSave);

    public Action? onContentChanged { get; set; }

    /// <summary>Told of everything that keeps the player from playing.</summary>
    public OnServiceCallError? onUserDataLoadError { get; set; }

    /// <summary>To be called by whoever finds that a value of the save has become too large for a number.</summary>
    public OverflowValueCaughtHandler? onOverflowValueCaught { get; set; }

    /// <summary>The content to play until the next start, whatever the save says; null for none.</summary>
    public string? overrideContentId { get; set; }

    /// <summary>Every player may get bundles of the asset host.</summary>
    public bool allowRemoteAssets => true;

    public int userID
    {
        get => gameSave.GetInt("uid", 0);
        set => gameSave.SetInt("uid", value);
    }

    public string sessionKey
    {
        get => gameSave.GetString("sessionKey", "");
        set => gameSave.SetString("sessionKey", value);
    }

    /// <summary>The player has not begun any content.</summary>
    public bool isNew
    {
        get => gameSave.GetBool("isNew", true);
        set => gameSave.SetBool("isNew", value);
    }

    /// <summary>The player's luck: what random rewards follow from.</summary>
    public int seedToken
    {
        get => gameSave.GetInt("seedToken", 0);
        set => gameSave.SetInt("seedToken", value);
    }

    public string contentId
    {
        get => string.IsNullOrEmpty(overrideContentId) ? gameSave.GetString("contentId", "") : overrideContentId;
        set
        {
            gameSave.SetString("contentId", value);
            onContentChanged?.Invoke();
        }
    }

    public int numberOfVideoAdsWatched
    {
        get => gameSave.GetInt("numOfVideoAdsWatched", 0);
        set => gameSave.SetInt("numOfVideoAdsWatched", value);
    }

    public bool isKochavaTenAdsEventSent
    {
        get => gameSave.GetBool("kochavaTenAdsEventWatched", false);
        set => gameSave.SetBool("kochavaTenAdsEventWatched", value);
    }

    /// <summary>The story scene that was playing when the player left; empty when none was.</summary>
    public string activePlotpointId
    {
        get => gameSave.GetString(OfContent("activePlotpointId"), "");
        set => gameSave.SetString(OfContent("activePlotpointId"), value);
    }

    /// <summary>Nothing to do: every batch carries the whole state.</summary>
    public void SetDirty() { }

    public void Clear()
    {
        records.Clear();
        gameSave.Clear();
    }

    public void Cleanup()
    {
        Clear();
        ForgetSignIn();
        sentStates.Clear();
    }

    public ISavedData GetSavedData<T>(string id, IDataManager dataManager)
        where T : class, IStaticData
    {
        var record = dataManager.GetData<T>(id);
        return records.Get(GetSavedDataKey(record), record);
    }

    public string GetSavedDataKey<T>(string id, IDataManager dataManager)
        where T : class, IStaticData => GetSavedDataKey(dataManager.GetData<T>(id));

    public void ForceSave() => records.Save();

    public void ForceSave(string key) => records.Save(key);

    /// <summary>Lets every record take over what the server has changed in the save.</summary>
    public void ForceLoad() => records.Load();

    /// <summary>Takes over a state that the server sends, each value in its own kind.</summary>
    /// <returns>False if only a part of it could be read.</returns>
    public bool LoadKeyValuePairs(JsonElement response)
    {
        if (!response.TryGetObject(out var values))
            return false;

        foreach (var (key, value) in values)
        {
            if (value.TryGetString(out var text))
                gameSave.SetString(key, text);
            else if (value.TryGetNatural(out var whole))
                gameSave.SetLong(key, whole);
            else if (value.TryGetReal(out var real))
                gameSave.SetDouble(key, real);
            else if (value.TryGetBool(out var truth))
                gameSave.SetBool(key, truth);
            else if (value.ValueKind == JsonValueKind.Null)
                Log.Error($"[VantorUserData] Key {key} has a null value");
            else
            {
                Fail(
                    BackendResponseError.ClientError,
                    $"[VantorUserData] Type {value.ValueKind} is not handled by method LoadKeyValuePairs"
                );
                return false;
            }
        }

        return true;
    }

    public bool HasPlotpointBeenViewed(string plotpointId) => gameSave.HasBool(ViewedKey(plotpointId));

    public void SetPlotpointAsViewed(string plotpointId) => gameSave.SetBool(ViewedKey(plotpointId), true);

    /// <summary>The story of a season is told again when the season comes again.</summary>
    public void ClearAllViewedPlotpoints() =>
        RemoveWhere(key =>
            key.StartsWith(OfContent("Episode"), StringComparison.Ordinal) && key.Contains("Seq") && key.EndsWith(".viewed")
        );

    public void ClearAllSchemeData() => RemoveWhere(key => key.StartsWith(OfContent("VantorScheme"), StringComparison.Ordinal));

    public void SetSocialRewardClaimed(string socialRewardId) => gameSave.SetBool(socialRewardId + ".claimed", true);

    public bool GetSocialRewardClaimed(string socialRewardId) =>
        gameSave.HasBool(socialRewardId + ".claimed") && gameSave.GetBool(socialRewardId + ".claimed", false);

    private string GetSavedDataKey(IStaticData record) => record.isContentSpecific ? OfContent(record.id) : record.id;

    private string OfContent(string id) => SavedDataUtilities.GetKey(contentId, id);

    private string ViewedKey(string plotpointId) => OfContent(plotpointId) + ".viewed";

    private void RemoveWhere(Predicate<string> isOld)
    {
        foreach (var key in gameSave.GetKeysWhere(isOld).ToArray())
            gameSave.Remove(key);
    }

    private void Fail(BackendResponseError error, string message)
    {
        if (onUserDataLoadError is not null)
            onUserDataLoadError(error, message);
        else
            Log.Error(message);
    }
}

/// <param name="id">The value's key in the save.</param>
/// <param name="scientificValue">Such as "1.5E400".</param>
public delegate void OverflowValueCaughtHandler(string id, string scientificValue);

/// <summary>How one past leaderboard ended for the player.</summary>
public readonly record struct TierHistoryEntry(string? tier, long rank);

/// <summary>What the player sees of a save before choosing it.</summary>
/// <param name="level">the season being played, counted from 1</param>
/// <param name="lastPlayedUtcSeconds">Unix seconds</param>
public sealed record UserDataPreview(int uid, int level, long lastPlayedUtcSeconds, int eggs, int beer);

/// <summary>The player's whole state as a batch carries it, and what proves it complete.</summary>
public readonly record struct UserDeltaData(string checksum, string userDeltaJson);
