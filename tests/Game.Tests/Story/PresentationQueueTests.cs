using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class PresentationQueueTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly PresentationQueue queue = new();
    private readonly List<string> log = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Milestones_come_before_the_story_and_offers_after_it()
    {
        Enqueue("running", PresentationType.Gacha);
        stage.Step(0.1);
        Enqueue("scene", PresentationType.Plotpoint);
        Enqueue("flight", PresentationType.FloatingReward);
        Enqueue("offer", PresentationType.OfferDisplay);
        Enqueue("milestone", PresentationType.EventMilestoneComplete);
        Enqueue("last scene", PresentationType.Plotpoint);
        stage.Step(0.1);

        for (var ended = 0; ended < 6; ended++)
            Running.Single().Complete();
        Assert.Equal(["running", "milestone", "scene", "last scene", "offer", "flight"], Started);
    }

    [Fact]
    public void The_first_rule_for_all_that_runs_decides()
    {
        UseRules(
            """
            <details type="SchemeBreakpoint">
              <group behaviour="Parallel" types="FloatingReward"/>
              <group behaviour="QueuesBehind" types="FloatingReward, SchemeBreakpoint"/>
              <group behaviour="Interrupts" types="SchemeModifier, FloatingReward"/>
            </details>
            """
        );
        Enqueue("flight", PresentationType.FloatingReward);
        stage.Step(0.1);
        Enqueue("beside it", PresentationType.SchemeBreakpoint);
        Enqueue("behind it", PresentationType.SchemeBreakpoint);
        stage.Step(0.1);
        Assert.Equal(["flight", "beside it"], Started);

        Running[1].Complete();
        Running[0].Complete();
        Running[0].Complete();
        Enqueue("card", PresentationType.SchemeModifier);
        stage.Step(0.1);
        Enqueue("in its place", PresentationType.SchemeBreakpoint);
        stage.Step(0.1);
        Assert.Equal(["flight", "beside it", "behind it", "card", "card cancelled", "in its place"], log);
    }

    [Fact]
    public void A_tutorial_has_rules_of_its_own_and_lets_happen_what_it_waits_for()
    {
        UseRules(
            """
            <details type="SwitchScreen">
              <group behaviour="Parallel" types="Gacha" tutorialTypes="Plotpoint"/>
            </details>
            """
        );
        queue.Enqueue(new Scene("tutorial", log, PlotpointSequenceFormat.FTUE), null);
        stage.Step(0.1);
        Enqueue("switch", PresentationType.SwitchScreen);
        stage.Step(0.1);
        Assert.Equal(["tutorial", "switch"], Started);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void By_the_rules_of_the_game_a_change_of_the_screen_waits_for_a_running_crate(bool inTutorial)
    {
        using var file = new StreamReader(GetType().Assembly.GetManifestResourceStream("PresentationConfig.xml")!);
        UseFile(file.ReadToEnd());
        if (inTutorial)
            queue.Enqueue(new Scene("tutorial", log, PlotpointSequenceFormat.FTUE), null);
        Enqueue("crate", PresentationType.Gacha);
        stage.Step(0.1);

        Enqueue("switch", PresentationType.SwitchScreen);
        stage.Step(0.1);
        Assert.Equal("crate", log.Last());

        Running[^1].Complete();
        Assert.Equal(["crate", "switch"], log.TakeLast(2));
    }

    [Fact]
    public void Two_that_wait_for_each_other_are_shown_all_the_same()
    {
        var isEmpty = false;
        queue.onAllComplete += () => isEmpty = true;
        UseRules("""<details type="CardUnlock"><group behaviour="PlaysAfter" types="CardUnlock"/></details>""");
        Enqueue("one", PresentationType.CardUnlock);
        Enqueue("two", PresentationType.CardUnlock);
        stage.Step(0.1);
        Assert.Equal(["one"], Started);

        Running[0].Complete();
        Running[0].Complete();
        Assert.Equal((2, true), (Started.Count(), isEmpty));
    }

    [Fact]
    public void Messages_disturb_neither_a_story_nor_the_greeting_of_an_event()
    {
        var events = new Events { IsEventTitleScreenActive = true };
        queue.Enqueue(new Act("message", PresentationType.Other, log), events);
        stage.Step(0.1);
        Assert.Empty(log);

        events.IsEventTitleScreenActive = false;
        queue.Enqueue(new Act("scene", PresentationType.Plotpoint, log), events);
        stage.Step(0.1);
        Assert.Equal(["scene"], Started);

        Running[0].Complete();
        Assert.Equal(["scene", "message"], Started);
    }

    [Fact]
    public void One_that_fails_holds_up_nobody()
    {
        queue.Enqueue(new Act("broken", PresentationType.Gacha, log) { Fails = true }, null);
        stage.Step(0.1);
        queue.Enqueue(new Act("broken too", PresentationType.Gacha, log) { Fails = true }, null);
        Enqueue("next", PresentationType.Gacha);
        stage.Step(0.1);
        Assert.Equal(["next"], Started);
    }

    [Fact]
    public void The_end_is_told_also_when_the_last_one_fails()
    {
        var ends = 0;
        queue.onAllComplete += () => ends++;
        queue.Enqueue(new Act("broken", PresentationType.Gacha, log) { Fails = true }, null);
        stage.Step(0.1);
        Assert.Equal(1, ends);

        queue.Enqueue(
            new FloatingRewardPresentation(new RewardAnimationManager(), () => throw new InvalidOperationException()),
            null
        );
        for (var frame = 0; frame < 5; frame++)
            stage.Step(0.1);
        Assert.Equal((2, 0), (ends, queue.activePresentations.Count));
    }

    [Fact]
    public void A_kind_can_be_taken_out_while_others_go_on()
    {
        UseRules("""<details type="Gacha"><group behaviour="Parallel" types="SchemeModifier"/></details>""");
        Enqueue("running", PresentationType.SchemeModifier);
        stage.Step(0.1);
        Enqueue("crate", PresentationType.Gacha);
        stage.Step(0.1);
        Enqueue("waiting", PresentationType.SchemeModifier);
        stage.Step(0.1);

        queue.RemovePresentationsOfType(PresentationType.SchemeModifier);
        Assert.Equal(["running", "crate", "running cancelled"], log);
        Assert.False(queue.HasPresentationOfType(PresentationType.SchemeModifier, null));
        Assert.True(queue.HasPresentationOfType(PresentationType.Gacha, null));

        Enqueue("story", PresentationType.Plotpoint);
        stage.Step(0.1);
        queue.RemovePresentationsOfType(PresentationType.Gacha);
        Assert.DoesNotContain("story", log);

        stage.Step(0.1);
        Assert.Contains("story", log);
    }

    private IEnumerable<string> Started => log.Where(line => !line.EndsWith("cancelled", StringComparison.Ordinal));

    private List<Act> Running => [.. queue.activePresentations.Cast<Act>()];

    private void Enqueue(string name, PresentationType type) => queue.Enqueue(new Act(name, type, log), null);

    private void UseRules(string details) => UseFile($"<PresentationConfig>{details}</PresentationConfig>");

    private void UseFile(string xml)
    {
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Add("PresentationConfig.xml", xml);
        PresentationUtilities.presentationConfig = library.Find<PresentationConfig>("PresentationConfig");
    }

    private sealed class Events : IEventManager
    {
        public bool IsEventTitleScreenActive { get; set; }
    }

    private class Act(string name, PresentationType type, List<string> log) : IPresentable
    {
        private Action<IPresentable>? complete;
        private Action<IPresentable>? cancel;

        public bool Fails { get; init; }

        public PresentationType presentationType => type;

        public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
        {
            if (Fails)
                throw new InvalidOperationException("There is nothing to show.");

            (complete, cancel) = (onComplete, onCancel);
            log.Add(name);
        }

        public void Complete() => complete!(this);

        public void Cancel()
        {
            log.Add($"{name} cancelled");
            cancel?.Invoke(this);
        }
    }

    private sealed class Scene(string name, List<string> log, PlotpointSequenceFormat format)
        : Act(name, PresentationType.Plotpoint, log),
            IPlotpointSequence
    {
        public IPlotpointSequenceData data { get; } = new ManualTriggerPlotpointSequenceData { plotpointFormat = (int)format };
    }
}
