using System.Numerics;
using System.Threading;
using System.Threading.Tasks;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Vantor.Play;

/// <summary>Runs one play as a test: without a window, as fast as it can.</summary>
public sealed class PlayTestCase : XunitTestCase
{
    [Obsolete("Only for the test runner, which deserializes test cases.")]
    public PlayTestCase() { }

    public PlayTestCase(IMessageSink diagnostics, ITestMethod play, Vector2 window)
        : base(diagnostics, TestMethodDisplay.ClassAndMethod, TestMethodDisplayOptions.None, play, [window.X, window.Y]) { }

    public override Task<RunSummary> RunAsync(
        IMessageSink diagnosticMessageSink,
        IMessageBus messageBus,
        object[] constructorArguments,
        ExceptionAggregator aggregator,
        CancellationTokenSource cancellationTokenSource
    )
    {
        // The runner calls a test's method directly, but a play has to run inside Player.Run.
        var runner = new XunitTestRunner(
            new XunitTest(this, DisplayName),
            messageBus,
            typeof(PlayTestCase),
            [],
            ((Action<string, float, float>)Run).Method,
            [Method.Name, .. TestMethodArguments],
            SkipReason,
            [],
            new ExceptionAggregator(aggregator),
            cancellationTokenSource
        );
        return runner.RunAsync();
    }

    /// <summary>For <c>dotnet test --filter Feature=Settings</c>.</summary>
    protected override void Initialize()
    {
        base.Initialize();
        Traits["Feature"] = [PlayList.All[Method.Name].Feature];
    }

    protected override string GetDisplayName(IAttributeInfo factAttribute, string displayName) =>
        TestMethodArguments is [float width, ..] && width == Player.WideWindow.X
            ? $"{displayName} in a wide window"
            : displayName;

    private static void Run(string play, float width, float height)
    {
        using var deadline = new CancellationTokenSource(TimeSpan.FromMinutes(30)); // the longest take ten on a busy machine
        SynchronizationContext.SetSynchronizationContext(null); // the runner's would bring each reply on another thread, at any frame
        using var player = new Player(play) { WindowSize = new Vector2(width, height), Deadline = deadline.Token };
        player.Run(PlayList.All[play].Run);
    }
}

/// <summary>Tells the test runner that each method marked with <see cref="PlayAttribute"/> is one test.</summary>
public sealed class PlayDiscoverer(IMessageSink diagnostics) : IXunitTestCaseDiscoverer
{
    public IEnumerable<IXunitTestCase> Discover(
        ITestFrameworkDiscoveryOptions discoveryOptions,
        ITestMethod testMethod,
        IAttributeInfo factAttribute
    )
    {
        yield return new PlayTestCase(diagnostics, testMethod, Player.UsualWindow);
        if (factAttribute.GetNamedArgument<bool>(nameof(PlayAttribute.AlsoWide)))
            yield return new PlayTestCase(diagnostics, testMethod, Player.WideWindow);
    }
}
