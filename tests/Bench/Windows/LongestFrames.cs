using Vantor.Play;

namespace Vantor.Bench;

/// <summary>Goes through the screens and dialogs twice, and notes the longest frame after each click.</summary>
internal static class LongestFrames
{
    private const int MostAtFirst = 150;
    private const int MostAgain = 50;

    /// <summary>
    /// Until then the game sends its first report. In a play its own thread waits for the server, and the first connection
    /// takes a while; in the program no frame does.
    /// </summary>
    private const float SecondsUntilReport = 8;

    /// <summary>Each is a row of clicks that begins at the schemes.</summary>
    private static readonly string[][] Ways =
    [
        ["gangCardsButton", "cardButton"],
        ["schemeCardsButton", "viewStatsButton"],
        ["schemeCardsButton", "sellCardsButton"],
        ["storeButton"],
        ["offerBubble"],
        ["settingsButton", "newsButton"],
        ["settingsButton", "creditsButton"],
        ["addCash"],
        ["adButton"],
        ["ascendButton"],
        ["fairBubble"],
    ];

    public static void Print()
    {
        Console.WriteLine($"{"milliseconds after a click", -50} {"first", 6} {"again", 6}");
        Console.WriteLine($"{"at most wanted", -50} {MostAtFirst, 6} {MostAgain, 6}");
        foreach (var (tap, first, again) in Tour())
            Console.WriteLine($"{tap, -50} {first, 6:0} {again, 6:0}");
    }

    private static List<(string Tap, double First, double Again)> Tour()
    {
        var window = new BenchWindow();
        using var player = new Player(nameof(LongestFrames), window);
        player.Start(Saves.Rich);
        player.Wait(SecondsUntilReport);
        var (first, again) = (Round(player, window), Round(player, window));
        return [.. first.Zip(again, (one, other) => (one.Tap, one.Longest, other.Longest))];
    }

    private static List<(string Tap, double Longest)> Round(Player player, BenchWindow window)
    {
        var taps = new List<(string, double)>();
        var longest = 0.0;
        window.Drawn += Note;
        Time("nothing", () => { });
        foreach (var way in Ways)
        {
            foreach (var button in way)
                Time(button, () => player.Tap(button));
            Time($"back from {way[^1]}", player.ReturnToSchemes);
        }

        window.Drawn -= Note;
        return taps;

        void Note(TimeSpan frame) => longest = Math.Max(longest, frame.TotalMilliseconds);

        void Time(string name, Action tap)
        {
            longest = 0;
            tap();
            player.Wait(0.8f);
            taps.Add((name, longest));
        }
    }
}
