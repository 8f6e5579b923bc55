/*
 * Drives a TzoButton with simulated presses, moves and waits and checks what it reports. Button
 * builds one from markup and Listen makes four of its events append words to the shared heard
 * list, so a test compares both what happened and in which order. xUnit creates a new instance for
 * each test case, so heard starts empty, and Dispose then ends the stage.
 */
namespace Vantor.Tests;

public sealed class ButtonTests : IDisposable
{
    /// <summary>
    /// Clips are named after the condition in their while attribute, so anim.State tells which
    /// condition the button is in.
    /// </summary>
    private const string Look =
        "<clip name='Disabled' while='Disabled' alpha='1'/><clip name='Pressed' while='Pressed' alpha='1'/><clip name='On' while='On' alpha='1'/>";

    private readonly WidgetStage stage = new();
    private readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void It_fires_when_let_go_over_it_and_not_when_left_or_disabled()
    {
        var button = Button();

        stage.Press(0, 0);
        Assert.Equal("Pressed", button.anim!.State);
        Assert.Empty(heard);
        stage.Release(0, 0);
        Assert.Equal(["click"], heard);

        // Moving to x = 200 leaves the button, and letting go there must not click. The list isn't
        // cleared, so the single click expected below covers this and the tap on the disabled
        // button.
        stage.Press(0, 0);
        stage.Move(200, 0);
        Assert.Equal("", button.anim.State);
        stage.Release(0, 0);
        button.Disable();
        stage.Tap(0, 0);
        Assert.Equal(["click"], heard);

        // The button is still disabled: that holds back taps, but not a click made by code.
        button.InvokeClick();
        Assert.Equal(["click", "click"], heard);
    }

    [Fact]
    public void A_switch_that_stays_on_is_toggled_before_it_clicks_and_ignores_the_next_press()
    {
        var button = Button("isToggleable='true' preventClickingOff='true'");

        // The second tap would switch it off, so it adds neither a toggle nor a click.
        stage.Tap(0, 0);
        stage.Tap(0, 0);

        Assert.Equal(["on: True", "click"], heard);
        Assert.Equal("On", button.anim!.State);
    }

    [Theory]
    [InlineData("")]
    [InlineData("fireImmediatelyOnPress='true'")]
    public void Held_it_fires_once_and_then_ticks_until_let_go(string also)
    {
        Button($"longPressEnable='true' {also}");

        stage.Press(0, 0);
        // With a long press enabled the click comes on the press, so fireImmediatelyOnPress must
        // not add a second one.
        Assert.Equal(["click"], heard);
        // 3.5 seconds are enough for two ticks. The wait after letting go would show a timer that
        // runs on, and the last tap is too short to be reported as held.
        stage.Wait(3.5);
        stage.Release(0, 0);
        stage.Wait(3);
        stage.Tap(0, 0);

        Assert.Equal(["click", "held: True", "tick", "held: True", "tick", "held: False", "click", "held: False"], heard);
    }

    [Fact]
    public void One_that_is_disabled_or_hidden_while_held_is_no_longer_held()
    {
        var button = Button("longPressEnable='true'");
        // Listen subscribed earlier, so "tick" is noted before this handler disables the button
        // and "held: False" follows.
        button.onLongPressTic += button.Disable;
        stage.Press(0, 0);
        stage.Wait(5);
        stage.Release(0, 0);
        Assert.Equal(["click", "held: True", "tick", "held: False"], heard);

        heard.Clear();
        button.Enable();
        stage.Press(0, 0);
        button.Object.IsActiveSelf = false;
        button.Object.IsActiveSelf = true;
        Assert.Equal("", button.anim!.State);
        stage.Release(0, 0);
        stage.Wait(5);
        Assert.Equal(["click", "held: False"], heard);

        button.SetParameter("Pressed"); // by code, not by a finger
        button.Object.IsActiveSelf = false;
        button.Object.IsActiveSelf = true;
        Assert.Equal("Pressed", button.anim!.State);
    }

    [Fact]
    public void One_that_a_window_covers_while_held_is_let_go_without_another_move()
    {
        var button = Button("longPressEnable='true'");
        stage.Press(0, 0);
        // The new button lies over the held one. Both write to heard, so a click by either on
        // release would show.
        Button();
        stage.Release(0, 0);
        stage.Wait(5);
        Assert.Equal(["click", "held: False"], heard);
        Assert.Equal("", button.anim!.State);
    }

    [Theory]
    [InlineData("", true, false)]
    [InlineData("preventDragEvents='true'", false, true)]
    public void A_drag_that_begins_on_it_scrolls_the_list_around_it(string settings, bool scrolls, bool clicks)
    {
        var list = stage.Make<CustomScroller>(
            $"""
            <CustomScroller size="600 600" scrollAxis="Y">
              <AdvancedLayoutGroup field="contentContainer" size="100% 100%" mainOrder="TopToBottom" secondaryOrder="LeftToRight">
                <Button min="600 900" {settings}>{Look}</Button>
              </AdvancedLayoutGroup>
            </CustomScroller>
            """
        );
        list.Init(stage.Updates);
        Listen(list.Object.GetBelow<TzoButton>().Single());
        var moves = 0;
        list.onMoved += () => moves++;

        // The first move decides who owns the drag, so isBeingDragged is read before the release
        // ends it. At 100 the pointer is still over the 900 high button, which clicks if the list
        // didn't take the drag.
        stage.Press(0, 0);
        stage.Move(0, 50);
        Assert.Equal(scrolls, list.isBeingDragged);
        stage.Move(0, 100);
        stage.Release(0, 100);

        Assert.Equal((scrolls, clicks ? 1 : 0, false), (moves > 0, heard.Count, list.isBeingDragged));
    }

    [Fact]
    public void One_without_a_look_says_so_once()
    {
        new Tessaro.Engine.SceneObject("bare").Add<TzoButton>().Object.IsActiveSelf = false;

        Assert.Equal(["TzoButton on object 'bare' needs to be assigned an Animator component."], stage.Log);
    }

    private TzoButton Button(string settings = "")
    {
        var button = stage.Make<TzoButton>($"<Button size='200 100' {settings}>{Look}</Button>");
        Listen(button);
        return button;
    }

    private void Listen(TzoButton button)
    {
        button.onClick += () => heard.Add("click");
        button.onToggle += isOn => heard.Add($"on: {isOn}");
        button.onLongPressTic += () => heard.Add("tick");
        button.onBeingHeld += isHeld => heard.Add($"held: {isHeld}");
    }
}
