namespace Vantor.Play;

public static class MonkeyPlay
{
    private const int FewestSteps = 4000;
    private const int FewestStepsOfTester = 1000;
    private const int StepsOfSeed = 500;

    /// <summary>What the game rightly logs when the line is down or the clock is changed.</summary>
    private static readonly string[] ErrorsOfLineAndClock =
    [
        "The connection broke",
        "Fetch Data was canceled",
        "The app store failed to initialise",
        "Error trying to Fetch",
        "Could not ",
        "didn't take a batch",
        "Bad DiceBag",
        "Fetch Data encountered an error",
        "Device Clock discrepency",
        "timeout limit reached",
        "Update Progress Timestamps",
        "Web request error",
        "the current episode ID was null", // the next season's record is late
        "Error Code:", // a purchase that is claimed again later
        "stays without name and picture", // signed out before a slow reply came
    ];

    private static readonly string[] RefusedPurchases =
    [
        "pocket money isn't enough",
        "can't be bought here now", // an offer whose first order went through while the line was down
    ];

    private static readonly string[] ErrorsOfCheats =
    [
        "KEY_EVENT_DATA missing", // after a reset the server lists nothing until the game starts again
        "the backend response", // the list of ids has no dialog
    ];

    /// <summary>The seed decides the save and every step. <c>--times</c> is the number of steps, <c>--seed</c> the first seed.</summary>
    [Play("From each save, a seeded player clicks, drags, waits and restarts at random, while the line drops now and then")]
    public static void Monkey(Player player) => PlaySeeds(player, nameof(Monkey), FewestSteps, isTester: false);

    /// <inheritdoc cref="Monkey"/>
    [Play("The same with the cheats at hand, and with the words that the dialogs behind the gear ask for")]
    public static void TesterMonkey(Player player) =>
        PlaySeeds(player, nameof(TesterMonkey), FewestStepsOfTester, isTester: true);

    private static void PlaySeeds(Player player, string play, int fewestSteps, bool isTester)
    {
        player.ReadsStory = true;
        Array.ForEach(ErrorsOfLineAndClock, player.ExpectError);
        Array.ForEach(RefusedPurchases, player.ExpectError);
        if (isTester)
            Array.ForEach(ErrorsOfCheats, player.ExpectError);
        var saves = Saves.All.OrderBy(save => save.Key, StringComparer.Ordinal).ToArray();
        var buttons = new ButtonLog(player);
        foreach (var seed in Enumerable.Range(player.Seed, Math.Max(player.Times, fewestSteps) / StepsOfSeed))
        {
            var (name, save) = saves[seed % saves.Length];
            player.ServerSeed = seed;
            var monkey = new Monkey(player, new Random(seed), isTester);
            try
            {
                monkey.Play(save, StepsOfSeed);
            }
            catch (Exception failure) when (failure is not WindowClosedException)
            {
                throw new PlayFailedException(
                    $"Seed {seed}, from {name}: {Faults.Describe(failure)}\nThe last steps:\n{monkey.LastSteps}\n"
                        + $"To repeat it: {play} --seed {seed}"
                );
            }
        }

        buttons.Report();
    }
}
