using System.Globalization;
using Vantor.Bench;

if (args is ["updates"])
{
    UpdateReport.Print();
    return 0;
}

if (args is not ["ratios", .. var names])
{
    Console.Error.WriteLine("ratios [NAME...]    how many times as long the game's way takes as the plain one, by comparison");
    Console.Error.WriteLine("updates             calls and costs of the three ways to be called in each frame");
    return 2;
}

var comparisons = typeof(IComparison)
    .Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IComparison)) && (names.Length == 0 || names.Contains(type.Name)))
    .OrderBy(type => type.Name, StringComparer.Ordinal);
foreach (var type in comparisons)
{
    var comparison = (IComparison)Activator.CreateInstance(type)!;
    Console.WriteLine(
        string.Create(
            CultureInfo.InvariantCulture,
            $"{type.Name, -20} {Stopwatches.Ratio(comparison), 6:0.00}  {comparison.What}"
        )
    );
    (comparison as IDisposable)?.Dispose();
}

return 0;
