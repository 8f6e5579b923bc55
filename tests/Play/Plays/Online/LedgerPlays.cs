/*
 * Runs games at random against a server that loses calls, with a ledger watching the money, and
 * checks that a failed start is reported and can be repeated. Balances plays several seeded
 * rounds; in each, Play picks a step, lets the calls settle, reopens the game if it has ended and
 * then compares the balances. FailedStarts breaks the start at one call after another. Both get
 * their client from Connect, which switches retries off, so one lost call is enough to end a game.
 */
namespace Vantor.Play;

/// <summary>Games without screens whose calls to the server get lost.</summary>
public static class LedgerPlays
{
    private const int Rounds = 5;
    private const int Steps = 400;
    private const int StepsBetweenLosses = 100;

    /// <summary>
    /// Buys, claims, burns, closes, reopens and loses calls in random order. The balances must always equal what the
    /// actions report, and a reopened game must have what reached the server.
    /// </summary>
    [Play("Whatever is done in whatever order, and whichever calls get lost: no money is lost or made up")]
    public static void Balances(Player player)
    {
        var (fires, failures) = (0, 0);
        for (var round = 0; round < Rounds; round++)
            Play(player, new Random(player.Seed + round), ref fires, ref failures);

        // Guards against a run that proves nothing because too little went wrong. A loss is
        // prepared in about 400 / 100 = 4 steps per round, or 20 in all five, so more than 8
        // failures leaves a wide margin.
        Assert.True(fires > 1 && failures > 8, $"Only {fires} seasons ended and {failures} games failed.");
    }

    [Play("Each of the start's calls fails in turn: the game says that it can't begin, and the next one begins")]
    public static void FailedStarts(Player player)
    {
        for (var callsThatArrive = 0; callsThatArrive < 6; callsThatArrive++)
        {
            var backend = Connect(player);
            // The calls that may arrive use up a delay of no length, and the failure takes over
            // after them: with 2, the third call is the first to fail.
            player.Server.Delay("", 0, callsThatArrive).Fail("");
            var failures = 0;
            var game = Loader.StartUnseen(new LocalContext(backend));
            game.Failed += _ => failures++;
            PassFrames();
            // The failure must be reported exactly once, and the game must have ended by itself.
            Assert.Equal((1, true), (failures, game.HasEnded));

            player.Server.Recover();
            game = Loader.StartUnseen(new LocalContext(backend));
            PassFrames();
            Assert.NotNull(game.Episode);
            game.End();
        }

        void PassFrames()
        {
            // Steps of zero length let calls and loading move on without any time passing on the
            // stage's clock.
            for (var frame = 0; frame < 100; frame++)
                player.Stage.Step(0);
        }
    }

    /// <summary>A new player on a new device. Every lost call ends the game, since nothing tries again.</summary>
    private static BackendManager Connect(Player player)
    {
        player.ExpectError("The connection broke");
        player.ExpectError("has to start again");
        player.Load(Saves.New);
        player.Connect();
        var backend = player.Server.MakeClient();
        backend.UpdateMaxRetries(0);
        return backend;
    }

    private static void Play(Player player, Random random, ref int fires, ref int failures)
    {
        var backend = Connect(player);
        var (stage, server) = (player.Stage, player.Server);
        var ledger = new Ledger(() => server.HasHeard("saveUser"));
        // A lambda can't capture a ref parameter, so failures are counted here and added to the
        // caller's total at the end.
        var failed = 0;
        Loader game;
        Open();

        for (var step = 0; step < Steps; step++)
        {
            if (random.Next(StepsBetweenLosses) == 0)
                LoseNextCall();
            // One step in 40 closes the game and one tries to end the season. If the season can't
            // end yet, a 1 falls through to the case below 6 and lets time pass instead.
            switch (random.Next(40))
            {
                case 0:
                    game.End();
                    // Up to 99,999 seconds, almost 28 hours, go by while no game is running; the
                    // new one is opened further down.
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
            // Calls must be finished before the comparison, as a lost one may only now end the
            // game, and then the check has to be made on its successor.
            Settle();
            if (game.HasEnded)
                Open();
            ledger.Check(game);
        }

        failures += failed;
        game.End();

        void LoseNextCall() => _ = random.Next(2) == 0 ? server.Fail("", times: 1) : server.LoseReply("", times: 1);

        void Open()
        {
            // Clears a loss that was prepared but not met yet, so that it can't hit the start of
            // the new game.
            server.Recover();
            game = Loader.StartUnseen(new LocalContext(backend));
            game.Failed += _ => failed++;
            ledger.Follow(game);
            Settle();
        }

        void Settle()
        {
            // Steps at least once, so that what was just done can send its calls. An ended game
            // stops the wait, since it may never get an episode.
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
        // A card that can't be upgraded or a goal that is null leads to the default case, so no
        // draw is wasted.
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
}
