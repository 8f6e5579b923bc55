using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public enum AudioState
{
    Off = 0,
    On = 1,
}

public enum CardViewedState
{
    NotViewed = 0,
    Viewed = 1,
}

/// <summary>Whether a click buys as many customers as the player can pay.</summary>
public enum MaxMode
{
    Disabled = 0,
    Enabled = 1,
}

/// <summary>
/// What this device remembers of the player's choices and of things already seen. It never goes to the game server.
/// </summary>
public static class VantorPlayerPrefs
{
    public const string MUSIC_STATE_ID = ".Music.State";
    public const string SFX_STATE_ID = ".SFX.State";
    public const string CURRENCY_VIEWED_STATE_ID = ".Currency.Viewed.State";
    public const string MAX_MODE_ID = ".Max.Mode";
    public const string LAST_VIEWED_TIME = ".Last.Viewed.Time";
    public const string LAST_VIEWED_TIME_IN_EVENT = ".Last.Viewed.Time.In.Event";
    public const string ACCEPTED_TOS = ".Accepted.Terms.Of.Service";
    public const string AGE_WARNING_ACCEPTED = ".Age.Warning.Accepted";
    public const string LATEST_POLICY_VERSION_CONSENT = ".Latest.Policy.Version.Consent";
    public const string LATEST_POLICY_VERSION_PUBLISHED = ".Latest.Policy.Version.Published";
    public const string OFFER_VIEWED_ID = ".Offer.Viewed.";
    public const string OFFERS_KNOWN_ID = ".Offers.Known";
    public const string FIRST_PARTY_SERVICE_ID = ".First.Party.Service.Id";
    public const string APPLE_USER_ID = ".Apple.User.Id";
    public const string LEADERBOARD_VIEWED = ".Leaderboard.Viewed.State";
    public const string LEADERBOARD_NEW_TIER_SEEN = ".Leaderboard.New.Tier.Seen";
    public const string TITLE_NEWS_VIEWED_ID = ".TitleNews.Viewed.Id";
    public const string SOCIAL_REWARD_REQUESTED = ".Social.Reward.Requested";
    public const string ADS_VIEWED_COUNT = ".Ads.Viewed.Count";

    private const int AdsWorthReporting = 10;

    public static event Action<AudioState>? onMusicStateChanged
    {
        add => Heard.Audio[MUSIC_STATE_ID] += value;
        remove => Heard.Audio[MUSIC_STATE_ID] -= value;
    }

    public static event Action<AudioState>? onSfxStateChanged
    {
        add => Heard.Audio[SFX_STATE_ID] += value;
        remove => Heard.Audio[SFX_STATE_ID] -= value;
    }

    public static event Action? onResetPlayerPrefs
    {
        add => Heard.Reset += value;
        remove => Heard.Reset -= value;
    }

    public static event Action<VantorCurrency, CardViewedState>? onCardViewedStateChanged
    {
        add => Heard.CardViewed += value;
        remove => Heard.CardViewed -= value;
    }

    private static Preferences Store => Stage.Current.Get<Preferences>();

    private static Listeners Heard => Stage.Current.Get<Listeners>();

    public static AudioState GetMusicState() => GetAudioState(MUSIC_STATE_ID);

    public static void SetMusicState(AudioState state) => SetOn(MUSIC_STATE_ID, state == AudioState.On);

    public static AudioState GetSFXState() => GetAudioState(SFX_STATE_ID);

    public static void SetSFXState(AudioState state) => SetOn(SFX_STATE_ID, state == AudioState.On);

    /// <summary>Whether a switch of the settings is on, as each is until the player turns it off.</summary>
    /// <param name="preference">As the layout of the settings names it.</param>
    public static bool IsOn(string preference) => Store.GetInt(preference, 1) == 1;

    public static void SetOn(string preference, bool isOn)
    {
        if (isOn == IsOn(preference))
            return;

        Keep(preference, isOn ? 1 : 0);
        TellAudioState(preference);
    }

    public static CardViewedState GetCardViewedState(ICurrency currency) => (CardViewedState)Store.GetInt(ViewedKey(currency));

    public static void SetCardViewedState(VantorCurrency currency, CardViewedState state)
    {
        Store.SetInt(ViewedKey((ICurrency)currency), (int)state);
        Heard.CardViewed?.Invoke(currency, state);
        Store.Save();
    }

    public static MaxMode GetMaxMode(IContent content) => (MaxMode)Store.GetInt(content.contentData.id + MAX_MODE_ID);

    public static void SetMaxMode(IContent content, MaxMode mode) => Keep(content.contentData.id + MAX_MODE_ID, (int)mode);

    public static void SetApplicationLastViewedTime(ITimerService? timerService, bool isInEvent) =>
        SetApplicationLastViewedTime(timerService?.now ?? DeviceTime.UtcNow, isInEvent);

    public static void SetApplicationLastViewedTime(DateTime time, bool isInEvent) =>
        Store.SetString(LastViewedKey(isInEvent), time.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture));

    /// <summary>In UTC. If nothing readable is kept, it is the current time, as if the player had not been away.</summary>
    public static DateTime ApplicationLastViewedTime(bool isInEvent)
    {
        var text = Store.GetString(LastViewedKey(isInEvent));
        var isNumber = long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var fileTime);
        return isNumber && fileTime >= 0 && fileTime <= DateTime.MaxValue.ToFileTimeUtc()
            ? DateTime.FromFileTimeUtc(fileTime)
            : DeviceTime.UtcNow;
    }

    public static bool GetAcceptedTOS() => Store.GetInt(ACCEPTED_TOS) != 0;

    public static void SetAcceptedTOS(bool value) => Keep(ACCEPTED_TOS, value ? 1 : 0);

    public static void ClearAcceptedTOS()
    {
        Store.Delete(ACCEPTED_TOS);
        Store.Delete(LATEST_POLICY_VERSION_CONSENT);
        Store.Save();
    }

    public static bool HasAcceptedAgeWarning() => Store.GetInt(AGE_WARNING_ACCEPTED) != 0;

    public static void SetAgeWarningAccepted() => Store.SetInt(AGE_WARNING_ACCEPTED, 1);

    public static int GetLatestConsentPolicyVersion() => Store.GetInt(LATEST_POLICY_VERSION_CONSENT, -1);

    public static void SetLatestConsentPolicyVersion(int policyVersion) => Keep(LATEST_POLICY_VERSION_CONSENT, policyVersion);

    public static int GetLatestPublishedPolicyVersion() => Store.GetInt(LATEST_POLICY_VERSION_PUBLISHED, -1);

    public static void SetLatestPublishedPolicyVersion(int policyVersion) => Keep(LATEST_POLICY_VERSION_PUBLISHED, policyVersion);

    public static bool GetOfferViewed(string offerId) => Store.GetInt(OFFER_VIEWED_ID + offerId) == 1;

    public static void SetOfferViewed(string offerId, bool viewed)
    {
        if (viewed)
            Store.SetInt(OFFER_VIEWED_ID + offerId, 1);
        else
            Store.Delete(OFFER_VIEWED_ID + offerId);
    }

    /// <summary>Whether this device has shown the content's offers before.</summary>
    public static bool KnowsOffers(IContent content) => Store.GetInt(content.contentData.id + OFFERS_KNOWN_ID) != 0;

    public static void SetOffersKnown(IContent content) => Keep(content.contentData.id + OFFERS_KNOWN_ID, 1);

    public static string GetFirstPartyServiceId() => Store.GetString(FIRST_PARTY_SERVICE_ID);

    public static void SetFirstPartyServiceId(string id) => Store.SetString(FIRST_PARTY_SERVICE_ID, id);

    public static string GetAppleUserId() => Store.GetString(APPLE_USER_ID);

    public static void SetAppleUserId(string id) => Store.SetString(APPLE_USER_ID, id);

    public static bool GetLeaderboardViewedState() => Store.GetInt(LEADERBOARD_VIEWED) == 1;

    public static void SetLeaderboardViewedState(bool viewed) => Store.SetInt(LEADERBOARD_VIEWED, viewed ? 1 : 0);

    public static void ResetLeaderboardSeenViewed() => Keep(LEADERBOARD_VIEWED, 0);

    public static bool GetLeaderboardNewTierSeen() => Store.GetInt(LEADERBOARD_NEW_TIER_SEEN) == 1;

    public static void SetLeaderboardNewTierSeen(bool viewed) => Keep(LEADERBOARD_NEW_TIER_SEEN, viewed ? 1 : 0);

    /// <summary>The ids, joined by ";".</summary>
    public static string GetTitleNewsViewedIds() => Store.GetString(TITLE_NEWS_VIEWED_ID);

    /// <summary>Adds one more, also if it is there already.</summary>
    public static void SetTitleNewsViewedIds(string id)
    {
        var viewed = GetTitleNewsViewedIds();
        Keep(TITLE_NEWS_VIEWED_ID, viewed.Length > 0 ? $"{viewed};{id}" : id);
    }

    public static void ResetTitleNewsViewed() => Keep(TITLE_NEWS_VIEWED_ID, "");

    public static string GetSocialRewardRequested() => Store.GetString(SOCIAL_REWARD_REQUESTED);

    public static void SetSocialRewardRequested(string socialReward) => Keep(SOCIAL_REWARD_REQUESTED, socialReward);

    /// <summary>Counts the first ten videos, and reports the tenth to analytics.</summary>
    public static void IncrementAdsViewedCount()
    {
        var count = Store.GetInt(ADS_VIEWED_COUNT) + 1;
        if (count > AdsWorthReporting)
            return;

        Keep(ADS_VIEWED_COUNT, count);
        if (count == AdsWorthReporting)
            MobileAnalytics.LogEvent("Watched10Ads");
    }

    /// <summary>Deletes everything that this device remembers, whoever wrote it.</summary>
    public static void ResetPlayerPrefs()
    {
        Store.DeleteAll();
        Store.Save();
        TellAudioState(MUSIC_STATE_ID);
        TellAudioState(SFX_STATE_ID);
        Heard.Reset?.Invoke();
    }

    private static AudioState GetAudioState(string preference) => IsOn(preference) ? AudioState.On : AudioState.Off;

    private static void TellAudioState(string preference) =>
        Heard.Audio.GetValueOrDefault(preference)?.Invoke(GetAudioState(preference));

    private static string ViewedKey(ICurrency currency) => currency.currencyData.id + CURRENCY_VIEWED_STATE_ID;

    private static string LastViewedKey(bool isInEvent) => isInEvent ? LAST_VIEWED_TIME_IN_EVENT : LAST_VIEWED_TIME;

    private static void Keep(string key, int value)
    {
        Store.SetInt(key, value);
        Store.Save();
    }

    private static void Keep(string key, string value)
    {
        Store.SetString(key, value);
        Store.Save();
    }

    private sealed class Listeners
    {
        public Dictionary<string, Action<AudioState>?> Audio { get; } = new() { [MUSIC_STATE_ID] = null, [SFX_STATE_ID] = null };

        public Action? Reset { get; set; }

        public Action<VantorCurrency, CardViewedState>? CardViewed { get; set; }
    }
}
