/*
 * Plays the game in one process with its server, for a player who has reached the last season. The
 * constructor starts a first session, from whose services and content Fill works out the save
 * keys, and ends it. Then it writes the filled values into the player's state on the server and
 * starts a second session, the one that callers use. Game time passes only through steps of the
 * stage.
 */
using System.Globalization;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Play;
using Vantor.Server;

namespace Vantor.Bench;

/// <summary>A running game without a screen, as full as it gets: the last season, all schemes automated, all cards at their best.</summary>
internal sealed class LastSeason : IDisposable
{
    private const int Customers = 300;

    private readonly Stage stage = new(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
    private readonly BackendManager backend;

    public LastSeason()
    {
        var server = new GameServer(new ServerSettings(), new Random(1));
        backend = InProcessTransport.Connect(stage, server);
        Play();
        var filled = Fill(Session.Services, Session.Logic.content!.vantorContentData);
        Session.End();

        // Done between the sessions, so that the second one starts from these values. Keys that
        // the first session left are overwritten.
        server.WithPlayerOf(PlayerID.GetPlayerID(), player =>
        {
            foreach (var (key, value) in filled)
                player.State[key] = value;
        });
        Play();
    }

    public Loader Session { get; private set; } = null!;

    public void PassMinute()
    {
        // Sixty steps of one second, so the game gets sixty frames and not a single long one.
        for (var second = 0; second < 60; second++)
            stage.Step(1);
    }

    public void Dispose()
    {
        Session.End();
        stage.Dispose();
    }

    private void Play()
    {
        Session = Loader.StartUnseen(new LocalContext(backend));
        // Steps of zero seconds run frames without using up game time. The loop has no limit: it
        // ends only when no call is open and an episode is there.
        while (backend.OpenCalls > 0 || Session.Episode is null)
            stage.Step(0);
    }

    /// <summary>The state of a player who has come that far, by save key.</summary>
    private static Dictionary<string, string> Fill(GameServices game, VantorContentData content)
    {
        // With four seasons last is 3: the index is saved as 3, and seasons 0 to 2 count as played
        // once.
        var last = content.playthroughDatas.Length - 1;
        var filled = new Dictionary<string, string> { [$"{content.id}.{ContentSavedData.CURRENT_SEASON_INDEX}"] = Text(last) };
        for (var season = 0; season < last; season++)
            filled[$"{content.id}.{ContentSavedData.PLAYTHROUGH_AMOUNT}.{season}"] = "1";

        foreach (var card in game.currencyManager.GetAllVantorCurrencies())
        {
            var key = game.userData.GetSavedDataKey<ICurrencyData>(card.upgradeableId, game.dataManager);
            filled[$"{key}.{UpgradeableCurrencySavedData.IS_UNLOCKED}"] = "true";
            filled[$"{key}.{UpgradeableCurrencySavedData.UPGRADE_LEVEL}"] = Text(card.maxLevel);
        }

        foreach (var scheme in content.schemeIdsInUnlockOrder)
        {
            filled[$"{content.id}.{scheme}.{BusinessSavedData.PROGRESSION}"] = Text(Customers);
            filled[$"{content.id}.{scheme}.{BusinessSavedData.IS_AUTOMATED}"] = "true";
        }

        return filled;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
