using Tessaro.Engine;

namespace Vantor.ContentTools.Tests;

public sealed class ReportTests
{
    private readonly ValidationPlan plan = new(new DataManager());

    [Fact]
    public void Nothing_tested_is_a_success() =>
        Assert.Equal("Validation Success! after 0 tests taking [NO TIME]", plan.report.Summary().ToString());

    [Fact]
    public void A_throwing_test_fails_the_plan_and_leads_its_report()
    {
        plan.Add(new Test("cards", () => { }));
        plan.Add(new Test("goals", () => throw new InvalidOperationException("Goal7 asks for nothing")));
        plan.Validate();

        var lines = plan.report.Summary().ToString().Split(Environment.NewLine);

        Assert.False(plan.report.isSuccess);
        Assert.StartsWith("Validation FAILED after 2 tests taking", lines[0]);
        Assert.StartsWith("1 x Issues in goals", lines[1]);
        Assert.Equal("Goal7 asks for nothing", lines[2]);
        Assert.StartsWith("0 x Issues in cards", lines[3]);
        Assert.DoesNotContain("cards", plan.report.Summary(leastIssues: 1).ToString(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_test_is_added_once()
    {
        var runs = 0;
        var test = new Test("cards", () => runs++);
        plan.Add(test);
        plan.Add(test);
        plan.Validate();

        Assert.Equal(1, runs);
    }

    [Theory]
    [InlineData(0, "[NO TIME]")]
    [InlineData(9_999, "< 1ms")]
    [InlineData(10_000, "1ms")]
    [InlineData(9_999_999, "999ms")]
    [InlineData(10_000_000, "1s")]
    [InlineData(25_000_000, "2s")]
    public void Times_are_short(long ticks, string text) => Assert.Equal(text, PerformanceLogger.FormatTime(ticks));

    [Fact]
    public void Without_a_listener_the_collector_writes_to_the_log_and_throws_exceptions()
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        var entries = new List<LogEntry>();
        stage.Logged += entries.Add;
        var collector = new LogCollector();

        collector.LogMessage("reading");
        collector.LogAssert("never heard");
        Assert.Throws<InvalidOperationException>(() => collector.LogException(new InvalidOperationException("broken")));

        Assert.Equal((LogLevel.Log, "reading"), entries.Select(entry => (entry.Level, entry.Text)).Single());
    }

    [Fact]
    public void A_listener_hears_everything_at_its_level()
    {
        var heard = new List<string>();
        var collector = new LogCollector();
        collector.onLogMessage += (text, level) =>
        {
            heard.Add($"{level}: {text}");
            return true;
        };

        collector.LogException(new InvalidOperationException("broken"));
        collector.LogAssert("odd");
        collector.LogReport("sheets", new PerformanceLogger("reading", "CardData"));

        Assert.Equal(
            ["Exception: broken", "Assert: odd", $"Log: sheets - 0 x reading CardData took [NO TIME] {Environment.NewLine}"],
            heard
        );
    }

    private sealed class Test(string name, Action run) : IValidatable
    {
        public string name { get; } = name;

        public void Run() => run();
    }
}
