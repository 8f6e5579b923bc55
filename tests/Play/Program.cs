using System.Globalization;
using System.Numerics;
using Tessaro.Engine;
using Vantor.Play;

const string Usage = """
    list                      lists all plays and saves
    NAME                      runs a play
      --window                  in a window, to watch it
      --shots DIR               with its screenshots in DIR
      --times N                 with N rounds of what it repeats
      --seed N                  with N as the first seed of its dice
      --size 1920x1080          in a window of this size
    open SAVE                 opens the game at a named save, to be played by hand
      --debug                   with a server that allows cheats
    view NAME                 shows an authored view by itself, in a window
      --shots DIR               takes its picture instead
      --height N                on a canvas of this height: 960 to 1560, usually 1280
      --watch                   shows it again whenever a file of the content changes
    view --all --shots DIR    takes a picture of every view
    """;

var shots = After("--shots");
switch (args)
{
    case ["list"]:
        var width = PlayList.All.Keys.Max(name => name.Length);
        foreach (var (name, (feature, shows, _)) in PlayList.All.OrderBy(play => play.Value.Feature))
            Console.WriteLine($"{feature, -12}  {name.PadRight(width)}  {shows}");
        Console.WriteLine($"\nSaves: {string.Join(", ", Saves.All.Keys)}");
        return 0;
    case ["open", var name, ..] when Saves.All.TryGetValue(name, out var save):
        return Run(player => OpenCommand.Run(player, save, args.Contains("--debug")), hasWindow: true);
    case ["view", var view, ..]:
        return ViewCommand.PackContent() ? Run(player => ShowView(player, view), hasWindow: shots is null) : 1;
    case [var name, ..] when PlayList.All.TryGetValue(name, out var play):
        Log.Sink = _ => { }; // a play that fails shows the log by itself
        return Run(play.Run, hasWindow: false);
    default:
        Console.Error.WriteLine(
            args is [] or ["--help"] ? Usage : $"There is no such play, save or command: {string.Join(' ', args)}\n{Usage}"
        );
        return 2;
}

int Run(Action<Player> steps, bool hasWindow)
{
    using var player = new Player(args[0], hasWindow || args.Contains("--window") ? new RealWindow("Alley") : null, shots)
    {
        WindowSize = SizeAfter("--size"),
    };
    player.Times = NumberAfter("--times") ?? player.Times;
    player.Seed = NumberAfter("--seed") ?? player.Seed;
    try
    {
        player.Run(steps);
        Console.Error.WriteLine($"{args[0]} passed."); // the standard output belongs to the play
        return 0;
    }
    catch (PlayFailedException failure)
    {
        Console.Error.WriteLine(failure.Message);
        return 1;
    }
    catch (WindowClosedException)
    {
        return 0;
    }
}

void ShowView(Player player, string view)
{
    if (NumberAfter("--height") is { } height)
        player.Resize(720, height);

    var command = new ViewCommand(player, shots);
    if (view == "--all")
        command.ShowAll(Repository.BuiltContent);
    else if (shots is null || args.Contains("--watch"))
        command.Watch(view);
    else
        command.Show(view);
}

string? After(string option) => args.SkipWhile(word => word != option).ElementAtOrDefault(1);

Vector2 SizeAfter(string option) =>
    After(option)?.Split('x') is [var width, var height]
        ? new Vector2(float.Parse(width, CultureInfo.InvariantCulture), float.Parse(height, CultureInfo.InvariantCulture))
        : Player.UsualWindow;

int? NumberAfter(string option) => After(option) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : null;
