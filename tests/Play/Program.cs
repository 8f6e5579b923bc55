using System.Globalization;
using Vantor.Play;

const string Usage = """
    list                             all plays
    NAME [--window] [--shots DIR]    runs one: in a window to watch it, with pictures in DIR
    NAME --times N                   does more of what the play does often
    view NAME --shots DIR            takes a picture of an authored view by itself
    """;

if (args is ["list"])
{
    foreach (var (name, (shows, _)) in PlayList.All)
        Console.WriteLine($"{name, -20} {shows}");
    return 0;
}

Action<Player> steps;
if (args is ["view", var view, ..])
{
    steps = player => SingleView.Show(player, view);
}
else if (args is [var named, ..] && PlayList.All.TryGetValue(named, out var play))
{
    steps = play.Run;
}
else
{
    Console.Error.WriteLine(args is [var unknown, ..] ? $"There is no play {unknown}.\n{Usage}" : Usage);
    return 2;
}

using var player = new Player(args[0], args.Contains("--window") ? new RealWindow("Alley") : null, After("--shots"));
if (After("--times") is { } times)
    player.Times = int.Parse(times, CultureInfo.InvariantCulture);
try
{
    player.Run(steps);
    Console.Error.WriteLine($"{args[0]} passed."); // the play itself may write to the output
    return 0;
}
catch (PlayFailedException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}

string? After(string option) => args.SkipWhile(word => word != option).ElementAtOrDefault(1);
