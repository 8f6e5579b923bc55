using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A new game on a bad connection, whose balances are checked against the ledger every second.</summary>
internal sealed class FaultyConnectionGame : IDisposable
{
    /// <summary>The call that meets with trouble.</summary>
    public const string Call = "saveUser";

    private readonly Stage stage;
    private readonly PlayServer server;
    private readonly BackendManager client;
    private readonly Ledger ledger;
    private Loader game;
    private string failure = "";

    public FaultyConnectionGame(Player player)
    {
        player.Load(Saves.New);
        player.Connect();
        (stage, server, client) = (player.Stage, player.Server, player.Server.MakeClient());
        ledger = new Ledger(() => server.HasHeard(Call));
        game = Open();
    }

    /// <summary>Plays through trouble that the game must repair without the player noticing.</summary>
    public void PlayThrough(Action<PlayServer> makeTrouble)
    {
        Play(10);
        makeTrouble(server);
        Play(30);
        if (game.HasEnded || server.HasTrouble)
            throw new PlayFailedException($"The game didn't get over a bad connection: {failure}.");
    }

    /// <summary>Plays into trouble that must end the game with this error, then starts it again.</summary>
    public void FailBy(Action<PlayServer> makeTrouble, BackendResponseError error)
    {
        Play(10);
        makeTrouble(server);
        for (var second = 0; second < 200 && !game.HasEnded; second++)
            Play(1);
        if (!failure.StartsWith($"{error}:", StringComparison.Ordinal))
            throw new PlayFailedException($"Instead of {error} the game met with \"{failure}\".");

        server.Recover();
        game = Open();
    }

    public void Dispose() => game.End();

    private Loader Open()
    {
        failure = "";
        game = Loader.StartUnseen(new LocalContext(client));
        game.Failed += reason => failure = reason;
        ledger.Follow(game);
        GetReady();
        return game;
    }

    private void GetReady()
    {
        for (var frame = 0; game.Episode is null && !game.HasEnded; frame++)
        {
            if (frame == 1000)
                throw new PlayFailedException("The game never gets ready.");
            stage.Step(0.1);
        }
    }

    private void Play(int seconds)
    {
        for (var second = 0; second < seconds && !game.HasEnded; second++)
        {
            new SensiblePlayer(game).Act(isLeaving: false);
            stage.Step(1);
            GetReady();
            if (!game.HasEnded)
                ledger.Check(game);
        }
    }
}
