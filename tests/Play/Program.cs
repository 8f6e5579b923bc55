using Vantor.Play;

const string Usage = """
    list                                all plays
    NAME [--window] [--shots DIR]       runs one: in a window to watch it, with pictures in DIR
    """;

if (args is ["list"])
{
    foreach (var (name, (shows, _)) in PlayList.All) Console.WriteLine($"{name,-20} {shows}");
    return 0;
}

if (args.Length == 0 || !PlayList.All.TryGetValue(args[0], out var play))
{
    Console.Error.WriteLine(args.Length == 0 ? Usage : $"There is no play {args[0]}.\n{Usage}");
    return 2;
}

var shots = Array.IndexOf(args, "--shots") is > 0 and var place && place + 1 < args.Length ? args[place + 1] : null;
var view = args.Contains("--window") ? new RealWindow(args[0]) : null;
using var player = new Player(args[0], view, shots);
try
{
    player.Run(play.Run);
    Console.Error.WriteLine($"{args[0]} passed."); // the play itself may write to the output
    return 0;
}
catch (PlayFailedException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
