using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>
/// How long the player was away and what the automated schemes earned meanwhile. This is only for the welcome dialog. The schemes
/// collect by themselves, so their start times are remembered before that.
/// </summary>
public sealed class OfflineEarnings(GameServices services)
{
    /// <summary>
    /// Who comes back earlier hasn't left: most of these pauses are commercials. The server pays no bonus for less than this, either.
    /// </summary>
    public static readonly TimeSpan ShortestAbsence = TimeSpan.FromSeconds(15);

    private readonly Dictionary<string, DateTime> startTimes = [];

    public TimeSpan duration { get; private set; }

    /// <summary>Earned, but not shown to the player yet.</summary>
    public double currencyGains => Amounts.Finite(schemes.Sum(scheme => scheme.payout * scheme.count));

    /// <summary>What each of the season's automated schemes has added to that.</summary>
    public List<OfflineAdInformation> schemes { get; private set; } = [];

    public void MeasureAbsence(DateTime lastViewed) => duration = services.timerService.now - lastViewed;

    public void RememberStartTimes()
    {
        var (player, records) = (services.userData, services.dataManager);
        foreach (var scheme in AutomatedIncome.CurrentSeason(player, records)?.businessSeasonDatas ?? [])
            if (player.GetSavedData<IBusinessData>(scheme.businessId, records) is BusinessSavedData saved)
                startTimes[scheme.businessId] = saved.startProducingTime;
    }

    /// <summary>Adds the earnings to those that the player hasn't been told of. The remembered start times are used once.</summary>
    public void Compute(ISeason? season)
    {
        var automated = season?.businesses.Where(scheme => scheme.businessSavedData.isAutomated) ?? [];
        schemes = [.. automated.Select(scheme => OfflineAdInformation.Add(FindUntold(scheme), Describe(season!, scheme)))];
        startTimes.Clear();
        if (currencyGains > 0)
            Trackwell.Instance.SendEvent(new VantorCashInEvent(currencyGains, "WelcomeBack", "", "", "", 0));
    }

    /// <summary>From now on, the earnings so far count as shown.</summary>
    public void ForgetGains() => schemes = [];

    private OfflineAdInformation FindUntold(IBusiness business) => schemes.Find(scheme => scheme.business == business);

    private OfflineAdInformation Describe(ISeason season, IBusiness business)
    {
        var scheme = new OfflineAdInformation
        {
            business = business,
            speed = business.speed,
            payout = services.economy.GetPayout(business, true),
        };
        var began = business.businessSavedData.startProducingTime;
        var away = services.timerService.now - startTimes.GetValueOrDefault(business.businessData.id, began);
        if (began <= DateTime.UnixEpoch || away.TotalSeconds <= scheme.speed)
            return scheme;

        var count = (int)Math.Min(Math.Floor((float)(away.TotalSeconds / scheme.speed)), int.MaxValue);
        if (duration < ShortestAbsence || count * TimeSpan.FromSeconds(scheme.speed) < ShortestAbsence)
            return scheme;

        scheme.count = count;
        (scheme.seasonId, scheme.businessId) = (season.seasonData.id, business.businessData.id);
        return scheme;
    }
}

/// <summary>What one automated scheme did while the player was away.</summary>
public struct OfflineAdInformation
{
    public IBusiness? business;

    /// <summary>Whole cycles.</summary>
    public int count;

    /// <summary>Seconds of a cycle.</summary>
    public double speed;

    /// <summary>What a cycle paid.</summary>
    public double payout;

    /// <summary>None where no cycle ended.</summary>
    public string? seasonId;

    public string? businessId;

    /// <summary>A scheme's two absences, in cycles of the later one.</summary>
    public static OfflineAdInformation Add(OfflineAdInformation earlier, OfflineAdInformation later) =>
        later with
        {
            count = (int)Math.Min(later.count + earlier.count * (earlier.payout / later.payout), int.MaxValue),
        };

    /// <summary>
    /// The cycles that a video adds. If the scheme has been improved since the return, fewer cycles are worth as much.
    /// </summary>
    /// <param name="longest">Seconds: a longer absence counts only so long.</param>
    public readonly int CountBonus(float multiplier, float longest, IEconomy economy)
    {
        var cycles = (multiplier - 1) * Math.Min(count, Math.Floor(longest / speed));
        if (payout > 0 && payout / economy.GetPayout(business!, true) is var worth and < 1)
            cycles *= worth;
        return (int)Math.Min(cycles, int.MaxValue);
    }
}
