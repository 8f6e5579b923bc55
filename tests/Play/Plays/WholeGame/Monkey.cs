using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A player without any plan. Every deed comes from the dice, so a seed repeats them all.</summary>
internal sealed class Monkey
{
    private const int StepsToRemember = 30;

    private static readonly string[] Words = ["<b>7\"é", "\t\n", "🦝👩‍👩‍👧 שלום", new('W', 60)];
    private static readonly string[] TestersWords = ["DELETE", "12", "1E6", "A name"];

    /// <summary>All but the one for which the title has no words, and which no server sends.</summary>
    private static readonly BackendResponseError[] Errors =
    [
        .. Enum.GetValues<BackendResponseError>().Except([BackendResponseError.InvalidEvent]),
    ];

    /// <summary>All but the one that opens the cheats, which has a whim of its own.</summary>
    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Except([Key.F1])];

    private readonly Player player;
    private readonly Random dice;
    private readonly (int Weight, Action Do)[] whims;
    private readonly Queue<string> lastSteps = [];
    private readonly Dictionary<string, int> tapCounts = [];
    private readonly bool isTester;
    private int step;

    /// <param name="isTester">whether the player opens the cheats, and knows what to type into a field</param>
    public Monkey(Player player, Random dice, bool isTester = false)
    {
        this.isTester = isTester;
        (this.player, this.dice) = (player, dice);
        whims =
        [
            (560, Tap),
            (80, TapTwice),
            (50, TapTwoAtOnce),
            (30, TapInOneFrame),
            (30, TapAnywhere),
            (50, Drag),
            (50, Scroll),
            (15, Hold),
            (50, Escape),
            (20, PressKey),
            (20, PressDuring),
            (40, Obey),
            (isTester ? 60 : 10, Type),
            (isTester ? 15 : 0, OpenCheats),
            (40, Watch),
            (10, Resize),
            (10, Minimise),
            (5, LetTimePass),
            (5, Restart),
            (6, SetClock),
            (15, DropOrMendLine),
        ];
    }

    public string LastSteps => string.Join(Environment.NewLine, lastSteps);

    public void Play(Save save, int steps)
    {
        player.Resize(720, 1280);
        player.Load(save, allowsCheats: isTester);
        player.Launch();
        while (step < steps)
        {
            for (var left = dice.Next(5, 80); left > 0 && step < steps; left--, step++)
                TakeStep();

            Check();
        }

        player.Close();
    }

    private void TakeStep()
    {
        Pick(whims, whim => whim.Weight).Do();
        player.Wait(dice.Next(3) * dice.NextSingle() * 0.3f);
        ReopenIfQuit();
    }

    private void ReopenIfQuit()
    {
        if (!player.Stage.Get<AppState>().HasQuit)
            return;

        Note("starts the game again after quitting");
        player.Close();
        Reopen(TimeSpan.Zero);
    }

    private void Check()
    {
        Note("goes back to the schemes");
        player.Server.Recover();
        if (player.Stage.Root.GetBelow<CheatScreen>().Any(cheats => cheats.isOpen))
            player.Press(Key.F1);
        LeaveDeletedGame();
        player.ReturnToSchemes();
        player.SeeBalancesInBar();
    }

    /// <summary>From an account that is being deleted no way leads back to the schemes.</summary>
    private void LeaveDeletedGame()
    {
        for (var second = 0; second < 120 && player.Sees<DeleteAccountPendingDialog>(); second++)
            player.Wait(1);
        player.TapFirstOf("DeleteAccountConfirmationImageSection/okButton");
        ReopenIfQuit();
    }

    private void Tap()
    {
        if (PickTarget("clicks") is { } target)
            player.TapOver(target);
    }

    private void TapTwice()
    {
        if (PickTarget("clicks twice on") is not { } target)
            return;

        var place = player.PlaceOf(target);
        player.TapAt(place.X, place.Y);
        player.Wait(dice.NextSingle() * 0.15f);
        player.TapAt(place.X, place.Y);
    }

    /// <summary>The second button is aimed at before the first has answered.</summary>
    private void TapTwoAtOnce()
    {
        SceneObject?[] targets = [PickTarget("clicks"), PickTarget("and at once")];
        foreach (var place in targets.OfType<SceneObject>().Select(player.PlaceOf).ToArray())
            player.TapAt(place.X, place.Y);
    }

    private void TapInOneFrame()
    {
        SceneObject?[] targets = [PickTarget("clicks"), PickTarget("and in the same frame"), PickTarget("and")];
        player.TapInOneFrame(targets.OfType<SceneObject>().Select(player.PlaceOf).ToArray());
    }

    private void TapAnywhere()
    {
        var (x, y) = (dice.NextSingle(), dice.NextSingle());
        Note($"clicks at {x:0.00} {y:0.00}");
        player.TapAt(x, y);
    }

    private void Drag()
    {
        if (PickTarget("drags") is { } target)
            player.Swipe(target, new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f), 0.05f + dice.NextSingle() / 4);
    }

    private void Scroll()
    {
        var steps = dice.Next(-14, 9);
        Note($"turns the wheel by {steps}");
        player.TurnWheel(steps);
        player.Wait(0.2f);
    }

    private void Hold()
    {
        if (PickTarget("holds") is { } target)
            player.Swipe(target, Vector2.Zero, 0.3f + 2 * dice.NextSingle());
    }

    private void Escape()
    {
        Note("presses Escape");
        player.Escape();
    }

    private void PressKey()
    {
        var key = Keys[dice.Next(Keys.Length)];
        Note($"presses the key {key}");
        player.Press(key);
    }

    private void PressDuring()
    {
        Action[] deeds = [Tap, Drag, Escape, PressKey, Scroll, Watch, Resize, Minimise, LetTimePass, DropOrMendLine];
        if (PickTarget("while pressing") is { } target)
            player.PressDuring(target, deeds[dice.Next(deeds.Length)]);
    }

    /// <summary>Without this the player would seldom get through a lesson, where all but one place is blocked.</summary>
    private void Obey()
    {
        for (var turns = dice.Next(1, 6); turns > 0 && player.IsInGame && player.FollowStory(); turns--)
            Note("does what the scene asks");
    }

    private void Type()
    {
        var words = isTester ? TestersWords : Words;
        var word = words[dice.Next(words.Length)];
        Note($"types {word}");
        player.Press(Key.SelectAll);
        player.Type(word);
    }

    private void OpenCheats()
    {
        Note("presses F1");
        player.Press(Key.F1);
    }

    private void Watch()
    {
        var seconds = player.Sees<CommercialView>() ? 6 : 2 * dice.NextSingle();
        Note($"watches for {seconds:0.0} s");
        player.Wait(seconds);
    }

    private void Resize()
    {
        var (width, height) =
            dice.Next(2) == 0
                ? Player.WindowShapes[dice.Next(Player.WindowShapes.Count)]
                : (dice.Next(270, 2561), dice.Next(360, 1601));
        Note($"resizes to {width} by {height}");
        player.Resize(width, height);
    }

    private void Minimise() => player.Minimise(SomeTime("minimises for", longest: TimeSpan.FromDays(4)));

    private void LetTimePass() =>
        player.LetPass(SomeTime("leaves the window open for", longest: TimeSpan.FromHours(8)), mostSteps: 60);

    private void Restart()
    {
        var isKilled = dice.Next(2) == 0;
        var time = SomeTime(isKilled ? "kills the game for" : "closes the game for", longest: TimeSpan.FromDays(12));
        if (isKilled)
        {
            player.Kill();
        }
        else
        {
            player.Server.Recover(); // or closing would wait for the line, in real time
            player.Close();
        }

        Reopen(time);
    }

    /// <summary>
    /// Like a player who hopes to gain by it, or whose computer has had the wrong date. Forward, it is also a laptop's sleep.
    /// </summary>
    private void SetClock()
    {
        if (IsEnteringFair)
            return; // it would be over or not yet in town, and the server rightly refuses it

        var isBack = dice.Next(2) == 0;
        var time = SomeTime(isBack ? "sets the clock back by" : "sets the clock forward by", longest: TimeSpan.FromDays(6));
        player.Server.Recover(); // a server that shares the device's clock has no line that could fail
        player.Stage.Clock.MoveDeviceTime(isBack ? -time : time);
        player.Wait(0.1f);
    }

    /// <summary>From the alley, or from the title, after the game was closed in the fair.</summary>
    private bool IsEnteringFair =>
        VantorLoadUtility.IsLoadingAnEvent
        || player.Sees<EmbeddedEventTitleScreen>()
        || (player.IsLoading && player.Game.Services.userData is { contentId: not VantorLoadUtility.MAIN_GAME_CONTENT_ID });

    private void Reopen(TimeSpan after)
    {
        player.Stage.Clock.Skip(after);
        player.Launch(); // without waiting for the title to end
    }

    private void DropOrMendLine()
    {
        (string Name, Action Do)[] troubles =
        [
            ("fails", () => player.Server.Fail("", times: dice.Next(1, 12))),
            ("loses replies", () => player.Server.LoseReply("", times: dice.Next(1, 4))),
            ("is silent", () => player.Server.Silence("", times: dice.Next(1, 3))),
            ("answers with errors", () => player.Server.Refuse("", Errors[dice.Next(Errors.Length)], dice.Next(1, 4))),
            ("leads to a page that asks for a password", () => player.Server.Reply("", "<html>Welcome</html>", dice.Next(1, 6))),
            ("is slow", () => player.Server.Delay("", 4 * dice.NextSingle(), times: dice.Next(1, 20))),
            ("is well again", player.Server.Recover),
        ];
        var trouble = troubles[dice.Next(troubles.Length)];
        Note($"(the line {trouble.Name})");
        trouble.Do();
    }

    /// <summary>Seconds are as likely as hours.</summary>
    private TimeSpan SomeTime(string doing, TimeSpan longest)
    {
        var time = TimeSpan.FromSeconds(Math.Round(Math.Pow(longest.TotalSeconds, dice.NextDouble())));
        Note($"{doing} {time}");
        return time;
    }

    /// <summary>Prefers what has rarely been clicked, and so gets deep into the dialogs.</summary>
    private SceneObject? PickTarget(string doing)
    {
        var targets = player.Tappables().GroupBy(ButtonLog.NameOf).ToArray();
        if (targets.Length == 0)
            return null;

        var alike = Pick(targets, kind => (IsWayOut(kind.Key) ? 0.3 : 1) / (1 + tapCounts.GetValueOrDefault(kind.Key)));
        tapCounts[alike.Key] = tapCounts.GetValueOrDefault(alike.Key) + 1;
        Note($"{doing} {alike.Key}");
        return alike.ElementAt(dice.Next(alike.Count()));
    }

    private static bool IsWayOut(string button) => button.Contains("close", StringComparison.OrdinalIgnoreCase);

    private T Pick<T>(T[] choices, Func<T, double> weightOf)
    {
        var left = dice.NextDouble() * choices.Sum(weightOf);
        return choices.FirstOrDefault(choice => (left -= weightOf(choice)) < 0, choices[^1]);
    }

    private void Note(string what)
    {
        lastSteps.Enqueue($"  {step}: {what}");
        if (lastSteps.Count > StepsToRemember)
            lastSteps.Dequeue();
    }
}
