/*
 * Starts game after game on one data folder and one server database, drops each at a random
 * moment, and lets an auditor judge which saves survived. Killed repeats LiveAndDie until enough
 * deaths are counted, then runs it once more without kills so that the last death is examined,
 * too. The auditor is shared by all runs, because a save made in one life can only be checked in a
 * later one.
 */
using System.Threading;
using Tessaro.Engine;

namespace Vantor.Play;

public static class KilledPlay
{
    private const int MostSaves = 40;

    [Play("Kills the game or its server in the middle of whatever they do; --times says how often")]
    public static void Killed(Player player)
    {
        var folder = player.Stage.Get<DataFolders>().Persistent;
        var random = new Random();
        var auditor = new SaveAuditor();
        using var server = new ServerProcess(Path.Combine(folder, "players.db"));
        server.Start();

        // One life can add more than one death, so the remaining number is passed on to keep the
        // total from overshooting.
        for (var deaths = 0; deaths < player.Times; )
            deaths += LiveAndDie(folder, server, auditor, random, player.Times - deaths);
        LiveAndDie(folder, server, auditor, random, 0); // checks the state that the server returns after the last kill

        Console.WriteLine(
            $"{player.Times} killed: {auditor.Confirmations} saves confirmed, {auditor.Faults.Count} of them lost, halved or counted twice; "
                + $"of those without an answer {auditor.Unanswered.Kept} were kept and {auditor.Unanswered.Lost} died with their game"
        );
        if (auditor.Faults.Count > 0)
            throw new PlayFailedException(string.Join(Environment.NewLine, auditor.Faults));
    }

    /// <summary>Starts a game and kills it after a random number of saves. The server may be killed meanwhile, too.</summary>
    /// <returns>The number of kills, of game and server together.</returns>
    private static int LiveAndDie(string folder, ServerProcess server, SaveAuditor auditor, Random random, int mostDeaths)
    {
        using var transport = new AuditedTransport(auditor, server)
        {
            FatalSave = mostDeaths > 1 ? random.Next(2 * MostSaves) : -1,
        };
        using var stage = new Stage();
        stage.Set(new DataFolders(folder));
        stage.Set<HttpTransport>(transport);
        var game = Loader.StartUnseen(new LocalContext(server.Address));

        var saves = mostDeaths == 0 ? 2 : random.Next(MostSaves);
        // Goes on past the chosen number of saves while the server is dead, so that a life doesn't
        // end before the server is back. If the number is 0, the game may be dropped before its
        // first step.
        while (!game.HasEnded && (transport.Saves < saves || transport.IsServerDead))
            Play(stage, game);
        // A pause of 0 to 4 milliseconds lets the kill hit a request at different stages. The game
        // is never ended properly; only its stage and transport are disposed.
        Thread.Sleep(random.Next(5));
        return mostDeaths == 0 ? 0 : 1 + transport.ServerDeaths;
    }

    private static void Play(Stage stage, Loader game)
    {
        Thread.Sleep(1);
        stage.Step(0.001);
        // Nothing new is done while a request is under way, so saves follow one another.
        if (game.Episode is null || game.Services.actionManager.IsProcessingRequest)
            return;

        new SensiblePlayer(game).Act(isLeaving: true);
        var time = game.Services.timerService.GetUnixTimeStampInMilliseconds();
        game.Services.actionManager.QueueAction(new RefreshPurchasableCardsAction(game.Logic.content!, [], time)); // so that no two saves are the same
        game.Services.actionManager.TryProcessQueue(null);
    }
}
