using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>A game on a bad line, whose ledger are checked all the time.</summary>
internal sealed class FaultyConnectionGame : IDisposable
{
    private readonly Stage stage;
    private readonly BackendManager client;
    private readonly FaultyTransport line;
    private readonly Ledger ledger;
    private Loader game;
    private string failure = "";

    public FaultyConnectionGame(Stage stage)
    {
        this.stage = stage;
        client = InProcessTransport.Connect(
            stage,
            new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), new Random(1))
        );
        line = new FaultyTransport(stage.Get<HttpTransport>(), stage);
        stage.Set<HttpTransport>(line);
        ledger = new Ledger(() => line.HasReachedServer);
        game = Open();
    }

    /// <summary>The player doesn't notice.</summary>
    public void PlayThrough(Func<FaultyTransport, FaultyTransport> trouble)
    {
        Play(10);
        trouble(line);
        Play(30);
        if (game.HasEnded || line.HasTrouble)
            throw new PlayFailedException($"The game didn't get over a bad line: {failure}.");
    }

    /// <summary>The game has to start again, with what the server has got.</summary>
    public void FailBy(Func<FaultyTransport, FaultyTransport> trouble, BackendResponseError error)
    {
        Play(10);
        trouble(line);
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
