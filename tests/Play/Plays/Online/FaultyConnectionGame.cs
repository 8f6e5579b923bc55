using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>A game on a bad connection, whose balances are checked against the ledger every second.</summary>
internal sealed class FaultyConnectionGame : IDisposable
{
    private readonly Stage stage;
    private readonly BackendManager client;
    private readonly FaultyTransport transport;
    private readonly Ledger ledger;
    private Loader game;
    private string failure = "";

    public FaultyConnectionGame(Player player)
    {
        stage = player.Stage;
        client = InProcessTransport.Connect(
            stage,
            new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), new Random(1))
        );
        player.CheckReplies();
        transport = new FaultyTransport(stage.Get<HttpTransport>(), stage);
        stage.Set<HttpTransport>(transport);
        ledger = new Ledger(() => transport.HasReachedServer);
        game = Open();
    }

    /// <summary>Plays through trouble that the game must repair without the player noticing.</summary>
    public void PlayThrough(Func<FaultyTransport, FaultyTransport> trouble)
    {
        Play(10);
        trouble(transport);
        Play(30);
        if (game.HasEnded || transport.HasTrouble)
            throw new PlayFailedException($"The game didn't get over a bad connection: {failure}.");
    }

    /// <summary>Plays into trouble that must end the game with this error, then starts it again.</summary>
    public void FailBy(Func<FaultyTransport, FaultyTransport> trouble, BackendResponseError error)
    {
        Play(10);
        trouble(transport);
        for (var second = 0; second < 200 && !game.HasEnded; second++)
            Play(1);
        if (!failure.StartsWith($"{error}:", StringComparison.Ordinal))
            throw new PlayFailedException($"Instead of {error} the game met with \"{failure}\".");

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
