using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An event as the server lists it. Its state follows from the clock and from how far the player is in the alley.</summary>
public sealed class ActiveEventData
{
    private const int LongestName = 60;
    private const int LongestDescription = 300;

    private readonly IDataManager dataManager;
    private readonly ITimerService timerService;
    private readonly IUserData userData;
    private readonly long status;
    private bool isValid = true;

    /// <exception cref="KeyNotFoundException">The element lacks a key that every event has.</exception>
    public ActiveEventData(
        string contentId,
        JsonElement data,
        IDataManager dataManager,
        ITimerService timerService,
        IUserData userData
    )
    {
        (this.contentId, this.dataManager, this.timerService, this.userData) = (contentId, dataManager, timerService, userData);
        name = ReadText(data.GetProperty("name"), LongestName).Replace("//", "\n", StringComparison.Ordinal);
        description = ReadText(data.GetProperty("description"), LongestDescription);
        preShowTime = ReadTime(data.GetProperty("preShowDate"));
        startTime = ReadTime(data.GetProperty("startDate"));
        endTime = ReadTime(data.GetProperty("endDate"));
        status = data.GetProperty("status").TryGetNatural(out var told) ? told : 0;
        tierDataId = data.TryGetString(out var tiers, "tierDataId") ? tiers : null;
        rewardsDataId = data.TryGetNatural(out var prizes, "leaderboardRewardsId") ? prizes : 0;
        enabledLeaderboard = data.TryGetBool(out var isEnabled, "enableLeaderboard") && isEnabled;

        if (!data.TryGetProperty("requiredEpisodeId", out var episode))
            throw new KeyNotFoundException("Could not get 'requiredEpisodeId' from the backend event data.");
        requiredEpisodeId = episode.TryGetString(out var episodeId) ? episodeId : null;

        rewards = ReadRewards(data);
        mainMilestoneAmount = data.GetProperty("mainMilestoneAmount").TryGetNatural(out var main) ? (int)main : rewards.Count;
    }

    public enum EventState
    {
        Invalid = 0,
        Inaccessible = 1,
        ComingSoon = 2,
        PreShow = 3,
        Active = 4,
        Finished = 5,
    }

    public string contentId { get; }

    /// <summary>May have a line break.</summary>
    public string name { get; }

    public string description { get; }

    public DateTime preShowTime { get; }

    public DateTime startTime { get; }

    public DateTime endTime { get; }

    public bool isActive => status == 1;

    /// <summary>Names the tiers of the event's leaderboard.</summary>
    public string? tierDataId { get; }

    /// <summary>Names the prizes of the event's leaderboard.</summary>
    public long rewardsDataId { get; }

    public bool enabledLeaderboard { get; }

    /// <summary>The season of the alley that the player must have completed.</summary>
    public string? requiredEpisodeId { get; }

    /// <summary>One for each milestone.</summary>
    public List<CachedEventReward> rewards { get; }

    public int mainMilestoneAmount { get; }

    public TimeSpan timeToStart => startTime - Now;

    public TimeSpan timeToEnd => endTime - Now;

    private DateTime Now => timerService.now;

    public EventState GetEventState() =>
        !isValid ? EventState.Invalid
        : status == 0 || !CanAccessEvent() ? EventState.Inaccessible
        : Now <= preShowTime ? EventState.ComingSoon
        : Now <= startTime ? EventState.PreShow
        : Now < endTime ? EventState.Active
        : EventState.Finished;

    public bool CanAccessEvent()
    {
        const string Alley = VantorLoadUtility.MAIN_GAME_CONTENT_ID;
        if (!dataManager.HasData<VantorContentData>(Alley))
            return userData.contentId == contentId; // inside an event nothing of the alley is loaded, and the server has checked

        var slot = dataManager.GetData<VantorContentData>(Alley).GetFirstSeasonIndex(requiredEpisodeId ?? "", 0, 0);
        return slot != -1
            && ((ContentSavedData)userData.GetSavedData<IContentData>(Alley, dataManager)).playthroughAmounts[slot] > 0;
    }

    public CachedEventReward? GetCachedReward(int index) => rewards.ElementAtOrDefault(index);

    private static string ReadText(JsonElement value, int longest) =>
        value.TryGetString(out var text) ? ServerNames.AsPlainText(text, longest) : "";

    private DateTime ReadTime(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Number)
            return DateTime.UnixEpoch.AddSeconds(Math.Truncate(value.GetDouble()));
        if (value.TryGetString(out var text) && long.TryParse(text, CultureInfo.InvariantCulture, out var seconds))
            return DateTime.UnixEpoch.AddSeconds(seconds);

        Log.Error("Could not get event time data");
        isValid = false;
        return DateTime.UnixEpoch;
    }

    private List<CachedEventReward> ReadRewards(JsonElement data)
    {
        if (data.TryGetArray(out var lines, "rewards"))
        {
            var read = lines.ConvertAll(line => RecordJson.Read<CachedEventReward>(line.GetRawText())!);
            if (read.TrueForAll(CachedEventReward.IsUsable))
                return read;
        }

        Log.Error("Could not get event reward data");
        isValid = false;
        return [];
    }
}

/// <summary>Checks what the server sends before it becomes a path or is shown.</summary>
public static class ServerNames
{
    /// <summary>Whether the name can be part of a bundle's or a picture's path. An empty one can.</summary>
    public static bool IsPlain(string? name) => (name ?? "").All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');

    /// <summary>Cuts the text to a length, and keeps labels from reading tags in it.</summary>
    public static string AsPlainText(string text, int longest) =>
        string.Concat(text.EnumerateRunes().Take(longest)).Replace('<', '(').Replace('>', ')');
}
