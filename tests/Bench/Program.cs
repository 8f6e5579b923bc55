/*
 * Runs the report that the first argument names and returns the exit code: 0 after a report, 2 for
 * an unknown command. Before that it wraps the log's sink, so that the filter holds for whichever
 * report runs. Ratios are taken in this process by PrintRatios, while "cost" starts the program a
 * second time and passes on the exit code of that run.
 */
using System.Globalization;
using Tessaro.Engine;
using Vantor.Bench;

var log = Log.Sink;
// The old sink is kept in a local first: calling Log.Sink inside the lambda would make it call
// itself without end.
Log.Sink = entry =>
{
    if (entry.Level is not LogLevel.Log) // the results would get lost among what the game tells
        log(entry);
};

switch (args)
{
    case ["ratios", .. var names]:
        PrintRatios(names);
        return 0;
    case ["frames"]:
        LongestFrames.Print();
        return 0;
    case ["memory", var season]:
        MemoryReport.Print(int.Parse(season, CultureInfo.InvariantCulture));
        return 0;
    case ["cost"]:
        return VirtualScreen.Run("cost here");
    case ["cost", "here"]: // on the screen that the line above has made
        CostReport.Print();
        return 0;
    case ["updates"]:
        UpdateReport.Print();
        return 0;
    default:
        Console.Error.WriteLine(
            """
            ratios [NAME...]    how many times as long the game's way takes as the plain one, by comparison
            frames              the longest frame of each screen and dialog, in a window
            memory SEASON       the memory of a game that is played in a window up to this season
            cost                the processor time of what players leave on the screen, beside what it may cost
            updates             calls and costs of the three ways to be called in each frame
            """
        );
        return 2;
}

static void PrintRatios(string[] names)
{
    // Without names each comparison runs. A name must match the class name exactly, and one that
    // matches nothing is passed over in silence.
    var comparisons = typeof(IComparison)
        .Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IComparison)))
        .Where(type => names.Length == 0 || names.Contains(type.Name))
        .OrderBy(type => type.Name, StringComparer.Ordinal);
    foreach (var type in comparisons)
    {
        // The class needs a public constructor without parameters.
        var comparison = (IComparison)Activator.CreateInstance(type)!;
        var ratio = Stopwatches.Ratio(comparison);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{type.Name, -20} {ratio, 6:0.00}  {comparison.What}"));
        (comparison as IDisposable)?.Dispose();
    }
}
