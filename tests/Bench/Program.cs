using System.Globalization;
using Tessaro.Engine;
using Vantor.Bench;

var log = Log.Sink;
Log.Sink = entry =>
{
    if (entry.Level is not LogLevel.Log) // the results would get lost among what the game tells
        log(entry);
};

if (args is ["updates"])
{
    UpdateReport.Print();
    return 0;
}

if (args is ["frames"])
{
    LongestFrames.Print();
    return 0;
}

if (args is ["cost"])
    return VirtualScreen.Run("cost here");

if (args is ["cost", "here"])
{
    CostReport.Print();
    return 0;
}

if (args is ["memory", var season])
{
    MemoryReport.Print(int.Parse(season, CultureInfo.InvariantCulture));
    return 0;
}

if (args is not ["ratios", .. var names])
{
    Console.Error.WriteLine("ratios [NAME...]    how many times as long the game's way takes as the plain one, by comparison");
    Console.Error.WriteLine("updates             calls and costs of the three ways to be called in each frame");
    Console.Error.WriteLine("frames              the longest frame of each screen and dialog, in a window");
    Console.Error.WriteLine(
        "cost                the processor time of what players leave on the screen, beside what it may cost"
    );
    Console.Error.WriteLine("memory SEASON       the memory of a game that is played in a window up to this season");
    return 2;
}

foreach (var type in Named<IComparison>())
{
    var comparison = (IComparison)Activator.CreateInstance(type)!;
    Print(type.Name, Stopwatches.Ratio(comparison), comparison.What);
    (comparison as IDisposable)?.Dispose();
}

foreach (var type in Named<IWindowMeasurement>())
{
    foreach (var (ratio, what) in ((IWindowMeasurement)Activator.CreateInstance(type)!).Measure())
        Print(type.Name, ratio, what);
}

return 0;

IEnumerable<Type> Named<T>() =>
    typeof(T)
        .Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(T)) && (names.Length == 0 || names.Contains(type.Name)))
        .OrderBy(type => type.Name, StringComparer.Ordinal);

static void Print(string name, double ratio, string what) =>
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name, -20} {ratio, 6:0.00}  {what}"));
