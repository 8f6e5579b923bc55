/*
 * Tests the balances and the failing starts entirely in one process, with a game server built
 * inside the test and reached through a transport on the stage. Each test connects first and then
 * replaces that transport by one that loses calls. The random test draws steps, settles the calls,
 * reopens ended games and asks the ledger after every step; the other breaks the start after a
 * given number of calls, restores the connection and starts again.
 */
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>
/// Buys, claims, burns, closes, reopens and loses calls in random order. The balances must always equal what the
/// actions report, and a reopened game must have what reached the server.
/// </summary>
public sealed class LedgerTests
{
    private const int Steps = 400;

    [Fact]
    public void Nothing_is_lost_or_made_up()
    {
        var fires = 0;
        var failures = 0;
        for (var seed = 0; seed < 5; seed++)
            Play(new Random(seed), ref fires, ref failures);

        // Makes sure that the seeds really led to season ends and losses; without them the ledger
        // would have had little to catch.
        Assert.True(fires > 1 && failures > 8, $"Only {fires} seasons ended and {failures} games failed.");
    }

    /// <summary>Each of the start's calls fails in turn.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_game_that_can_not_begin_says_so_and_lets_another_one_begin(int callsThatArrive)
    {
        // A fixed starting time keeps the runs independent of the day on which they are made.
        using var stage = new Stage(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        var backend = InProcessTransport.Connect(
            stage,
            new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), new Random(1))
        );
        backend.UpdateMaxRetries(0);
        // Can be read only after Connect, which puts the transport on the stage. It is kept so
        // that the working connection can be put back later.
        var transport = stage.Get<HttpTransport>();
        stage.Set<HttpTransport>(new BreakingTransport(transport, callsThatArrive));
        var failures = 0;
        var game = Loader.StartUnseen(new LocalContext(backend));
        game.Failed += _ => failures++;

        for (var frame = 0; frame < 100; frame++)
            stage.Step(0);
        // One report and an ended game: a start that fails silently, or reports twice, doesn't
        // pass.
        Assert.Equal((1, true), (failures, game.HasEnded));

        // The same client is used again, so this also shows that a failed start leaves it usable.
        stage.Set(transport);
        game = Loader.StartUnseen(new LocalContext(backend));
        for (var frame = 0; frame < 100; frame++)
            stage.Step(0);
        Assert.NotNull(game.Episode);
        game.End();
    }

    private static void Play(Random random, ref int fires, ref int failures)
    {
        using var stage = new Stage(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        // The server, the transport and the choice of steps share one random source. The seed thus
        // fixes the whole run, and one extra draw anywhere changes everything after it.
        var backend = InProcessTransport.Connect(
            stage,
            new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), random)
        );
        backend.UpdateMaxRetries(0); // so that every lost call ends the game
        var transport = new LossyTransport(stage.Get<HttpTransport>(), random);
        stage.Set<HttpTransport>(transport);
        var ledger = new Ledger(() => transport.HasReachedServer);
        var game = Open();

        for (var step = 0; step < Steps; step++)
        {
            // Set anew in each step, because Open turns losses off. Each call is drawn for twice,
            // on the way out and on the way back, so about one in 30 is lost, not one in 60.
            transport.LosesOneCallIn = 60;
            switch (random.Next(40))
            {
                // The game is only closed here and time passes without it; the check for an ended
                // game below opens the next one.
                case 0:
                    game.End();
                    stage.Step(random.Next(100_000));
                    break;
                case 1 when game.Episode!.CanAscend():
                    game.Episode.BeginAscend();
                    fires++;
                    break;
                case < 6:
                    stage.Step(random.Next(1000));
                    break;
                default:
                    Act(game, random);
                    break;
            }

            stage.Step(1);
            Settle();
            if (game.HasEnded)
                game = Open();
            // Comes after settling and reopening, so it sees either a game with no open calls or
            // one that has just loaded.
            ledger.Check(game);
        }

        failures += transport.Losses;
        game.End();

        Loader Open()
        {
            // Starts must succeed here: if one failed, the loop would go on with a game that has
            // no episode. Failing starts have a test of their own.
            transport.LosesOneCallIn = 0;
            game = Loader.StartUnseen(new LocalContext(backend));
            ledger.Follow(game);
            Settle();
            return game;
        }

        void Settle()
        {
            // With steps of zero length the calls finish without game time passing. The loop also
            // leaves when the game has ended, as an episode may then never come.
            do stage.Step(0);
            while (!game.HasEnded && (backend.OpenCalls > 0 || game.Episode is null));
        }
    }

    private static void Act(Loader game, Random random)
    {
        var season = game.Episode!;
        var scheme = (VantorScheme)season.businesses[random.Next(season.businesses.Length)];
        var cards = game.Services.currencyManager.GetAllVantorCurrencies();
        var card = cards[random.Next(cards.Length)];
        // Draws of 6 and 7, and of 3 or 5 when their condition fails, go to the default case, so
        // ordinary play is the most frequent choice.
        switch (random.Next(8))
        {
            case 0:
                scheme.Buy();
                break;
            case 1:
                scheme.Automate();
                break;
            case 2:
                scheme.Collect(1);
                break;
            case 3 when card.CanUpgrade():
                card.Upgrade();
                break;
            case 4:
                new SensiblePlayer(game).OpenFreeCrate();
                break;
            case 5 when season.goals[random.Next(season.goals.Length)] is { } goal:
                season.ClaimGoal(goal);
                break;
            default:
                new SensiblePlayer(game).Act(isLeaving: true);
                break;
        }
    }

    /// <summary>A connection on which every call fails after the first few.</summary>
    private sealed class BreakingTransport(HttpTransport transport, int callsThatArrive) : HttpTransport
    {
        /// <summary>
        /// Counts failed calls, too, and is never reset, so once the limit is reached the
        /// connection stays broken. With a limit of 2 the calls numbered 0 and 1 pass and the third
        /// fails; with 0 none gets through.
        /// </summary>
        private int calls;

        public override System.Threading.Tasks.Task<HttpReply> Send(
            HttpRequest request,
            System.Threading.CancellationToken stop
        ) =>
            calls++ < callsThatArrive
                ? transport.Send(request, stop)
                : System.Threading.Tasks.Task.FromException<HttpReply>(
                    new System.Net.Http.HttpRequestException("The connection broke")
                );
    }
}
