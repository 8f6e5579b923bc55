/*
 * Checks the order and the room in a stack of notification bubbles. The constructor builds a stack
 * with room for two from markup, and Add puts named bubbles of one of two controllers into it.
 * Shown then lets the layout run and reads the names of the active bubbles in their order on
 * screen.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class NotificationStackTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly NotificationStackView stack;
    private readonly TestBubbleData bubbleData;

    public NotificationStackTests()
    {
        // Both classes have to be known to the library before the markup below names them.
        ui.Stage.Get<AssetLibrary>().Classes.Add(typeof(TestBubble));
        ui.Stage.Get<AssetLibrary>().Classes.Add(typeof(TestBubbleData));
        bubbleData = ui.Get<TestBubbleData>("""<TestBubble min="10 10"/>""");
        var data = ui.Get<NotificationStackViewData>(
            """<NotificationStackView maxNotificationsToShow="2"><AdvancedLayoutGroup field="advancedLayoutGroup"/></NotificationStackView>"""
        );
        stack = new Lifetime().AddView<NotificationStackView>(ui.Views, data);
        stack.Init(ui.Views);
    }

    private IEnumerable<string> Shown
    {
        get
        {
            // Gives the stack time to arrange itself, so reading this property moves the clock.
            ui.Wait(0.1f);
            return stack.bubbles.Object.Children.Where(bubble => bubble.IsActiveSelf).Select(bubble => bubble.Name);
        }
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Events_stand_first_and_a_bubble_without_room_comes_back_when_they_go()
    {
        var (events, offers) = (new Controller(true), new Controller(false));
        Add(offers, "eggs");
        Add(offers, "beer");
        Add(events, "fair");
        // Fair came last but stands first, and eggs takes the second place. Beer is in the stack,
        // but inactive.
        Assert.Equal(["fair", "eggs"], Shown);
        var (first, second) = (stack.bubbles.Object.Children[0].Transform, stack.bubbles.Object.Children[1].Transform);
        // A bubble is 10 wide, so the second one starts 10 further right.
        Assert.Equal(10, second.LocalPosition.X - first.LocalPosition.X);

        stack.RemoveNotificationsOfType(offers);
        stack.RemoveNotificationsOfType(events);
        Assert.Equal(["eggs", "beer"], Shown);

        // Taking the stack out of the views has to take its bubbles along, without a complaint in
        // the log.
        ui.Views.Remove(stack);
        Assert.Empty(ui.Views.TryGetAll<TestBubble, TestBubbleData>());
        Assert.Empty(ui.Log);
    }

    /// <summary>
    /// The name is set before the bubble joins the stack, since Shown tells bubbles apart by it.
    /// </summary>
    private void Add(Controller controller, string name) => ui.Views.Add<TestBubble>(bubbleData, stack.bubbles, bubble =>
        {
            bubble.Object.Name = name;
            stack.AddNotification(controller, bubble, 0);
        });

    public sealed class TestBubble : HomeNotificationViewBase;

    [Authored]
    public sealed class TestBubbleData : ViewDataTemplate;

    /// <summary>
    /// Serves both as the owner of a group of bubbles and as the answer to whether that group goes
    /// first.
    /// </summary>
    private sealed class Controller(bool isOfEvents) : NotificationControllerBase
    {
        public override bool standsFirst => isOfEvents;
    }
}
