/*
 * Checks that whatever is tied to a Lifetime is undone when it ends: event handlers, end steps,
 * nested lifetimes, views, layers and timers. The test class serves as the event source itself,
 * and handlers and steps write to the shared heard list.
 */
namespace Vantor.Tests;

public sealed class LifetimeTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly Lifetime lifetime = new();
    private readonly List<string> heard = [];

    public delegate void PaidHandler(string currency, double amount);

    public event PaidHandler? onPaid;

    /// <summary>
    /// A plain delegate property, as Follow must accept one by name just like an event.
    /// </summary>
    public Action<int>? onCounted { get; set; }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Handlers_with_and_without_arguments_hear_events_until_the_end()
    {
        lifetime.Follow(this, nameof(onPaid), (string currency, double amount) => heard.Add($"{amount} {currency}"));
        lifetime.Follow(this, nameof(onPaid), () => heard.Add("paid"));
        lifetime.Follow(this, nameof(onCounted), () => heard.Add("counted"));

        onPaid?.Invoke("eggs", 3);
        onCounted?.Invoke(1);
        lifetime.End();
        // Following after the end must attach nothing, or onPaid would not be null below.
        lifetime.Follow(this, nameof(onPaid), () => heard.Add("too late"));

        Assert.Equal(["3 eggs", "paid", "counted"], heard);
        Assert.Null(onPaid);
        Assert.Null(onCounted);
    }

    [Fact]
    public void A_handler_that_does_not_fit_is_refused_at_once()
    {
        Delegate misfit = (int wrong) => { }; // the compiler would refuse it in the call
        Assert.Throws<ArgumentException>(() => lifetime.Follow(this, nameof(onPaid), misfit));
    }

    [Fact]
    public void A_step_that_fails_keeps_no_other_from_being_undone()
    {
        lifetime.OnEnd(() => heard.Add("first"));
        // Steps are undone from the newest to the oldest, so this one fails between the other two.
        // Its exception is logged instead of leaving End.
        lifetime.Nested().OnEnd(() => throw new InvalidOperationException("stuck"));
        lifetime.OnEnd(() => heard.Add("last"));

        lifetime.End();

        Assert.Equal(["last", "first"], heard);
        Assert.Contains("stuck", Assert.Single(ui.Log));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_view_leaves_no_child_layer_or_timer_behind_however_it_ends(bool isRemoved)
    {
        var blocker = ui.Blocker;
        var owner = lifetime.AddView<InputBlockerView>(ui.Views, blocker);
        var child = owner.lifetime.AddView<InputBlockerView>(ui.Views, blocker, owner.Transform);
        owner.lifetime.Layer(ui.Layers, child.layerableElements, TestUi.Top);
        // Two ticks fit into 1.5 seconds because the first doesn't wait for a whole second. A
        // timer left behind would add more during the next three.
        owner.lifetime.Every(1, () => heard.Add("tick"));
        ui.Wait(1.5f);

        if (isRemoved)
            ui.Views.Remove(owner);
        else
            owner.Object.Destroy();
        ui.Wait(3);

        Assert.False(ui.Views.IsManaging(child));
        Assert.False(ui.Layers.IsManaging(child.layerableElements));
        Assert.Equal(["tick", "tick"], heard);
        Assert.Empty(ui.Log);
    }
}
