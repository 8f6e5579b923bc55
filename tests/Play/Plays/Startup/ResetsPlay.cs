namespace Vantor.Play;

public static class ResetsPlay
{
    /// <summary>Long enough for everything that a start sets off to come to rest.</summary>
    private const float SecondsToSettle = 3;

    [Play("Hard resets at every step of the start, in dialogs and among flights: nothing is left over, and nothing lost")]
    public static void Resets(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.LetPass(TimeSpan.FromMinutes(2)); // schemes without autopilot come to their stop
        var first = TakeCensus(player);

        var bar = new List<float>();
        player.Game.onProgress += bar.Add;
        Reset(player);
        player.Game.onProgress -= bar.Add;
        foreach (var progress in bar.Distinct())
            ResetDuringStart(player, progress);

        ResetDuring(player, screens => screens.ShowQuitDialog());
        ResetDuring(player, screens => screens.ShowTooltip(player.Find("scroller"), "A tooltip", PositionAlignment.ANY));
        ResetDuring(player, screens => screens.ShowScreen(ScreenId.Store));
        ResetDuring(player, screens => screens.ShowErrorDialog(false, BackendResponseError.ConnectionLoss, null));
        ResetDuring(player, screens =>
            screens.rewardAnimationManager.AnimateRewardsCollect(
                [new RewardResult(CurrencyIds.Beer, 5), new RewardResult(CurrencyIds.Eggs, 1)],
                player.Find("scroller").Transform,
                delayBetweenSequences: true
            )
        );

        Assert.Equal("", string.Join(Environment.NewLine, TakeCensus(player).ChangesSince(first)));
    }

    [Play("What the player did just before a reset is still there after it, also when the server answers late")]
    public static void ResetKeepsProgress(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.SetAmount(CurrencyIds.Cash, 1e9);
        var customers = Scheme().businessSavedData.progression;

        player.Server.Delay("saveUser", seconds: 1.5f, times: 2);
        Scheme().IncrementProgression(1);
        player.Game.Save();
        Scheme().IncrementProgression(1); // waits behind the batch that is under way
        Reset(player);

        Assert.Equal(customers + 2, Scheme().businessSavedData.progression);

        IBusiness Scheme() => player.Season.businesses[0];
    }

    [Play("Minutes of play before a reset are no time away")]
    public static void NoWelcomeAfterReset(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.LetPass(TimeSpan.FromMinutes(6));
        Reset(player);
        player.Wait(2);
        Assert.False(player.Sees<WelcomeBackDialog>());
    }

    [Play("A clean-up that throws keeps neither the others from running nor the game from starting again")]
    public static void BrokenCleanup(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.ExpectError("A broken clean-up");
        player.See<SchemeActiveView>().lifetime.OnEnd(() => throw new InvalidOperationException("A broken clean-up"));

        Reset(player);
        player.Wait(1);
        Assert.False(player.Sees<ErrorDialog>());
    }

    private static Census TakeCensus(Player player)
    {
        player.Wait(SecondsToSettle);
        return new Census(player.Game);
    }

    private static void Reset(Player player)
    {
        player.Game.HardReset();
        player.WaitUntil(() => !player.IsInGame, "reset");
        player.WaitForGame();
    }

    /// <summary>The reset comes in the first frame after the bar has reached this value.</summary>
    private static void ResetDuringStart(Player player, float progress)
    {
        var (game, hasReached) = (player.Game, false);
        game.onProgress += Note;
        game.HardReset();
        player.WaitUntil(() => hasReached, $"bar at {progress}");
        game.onProgress -= Note;
        Reset(player);

        void Note(float value) => hasReached |= value == progress;
    }

    private static void ResetDuring(Player player, Action<ScreenController> begin)
    {
        player.Wait(0.2f);
        begin(player.Services.screenController);
        player.Wait(0.1f);
        Reset(player);
    }
}
