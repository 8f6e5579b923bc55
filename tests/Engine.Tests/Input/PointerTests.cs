/*
 * Checks how presses, drags, keys and a resting mouse reach the objects on a stage. A test reports
 * to Input inside Step, which then advances the stage by one short frame in which handlers are
 * called. Listeners and draggers made by the helpers write to the one list heard, so it holds the
 * order of calls across objects. Heard returns that list as text and empties it, and each
 * assertion thus covers what happened since the one before.
 */
using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Screen screen;
    private readonly Input input;
    private readonly List<string> heard = [];

    public PointerTests()
    {
        screen = stage.Get<Screen>();
        input = stage.Get<Input>();
    }

    private Vector2 Centre => screen.Size / 2;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_click_needs_the_release_over_what_was_pressed()
    {
        Listener("button");
        Tap(Centre);
        Assert.Equal("button down, button up, button click", Heard());

        // With so high a threshold the move of 80 is no drag. It does leave the button, which
        // reaches 50 from its centre, so the release there brings no click.
        input.DragThreshold = 1000;
        Step(() => input.Press(Centre));
        Step(() => input.Move(Centre + new Vector2(80, 0)));
        Step(() => input.Release(Centre + new Vector2(80, 0)));
        Assert.Equal("button down, button exit, button up", Heard());
    }

    [Fact]
    public void A_press_whose_release_got_lost_is_no_click_and_hinders_no_other()
    {
        Listener("button");
        Step(() => input.Press(Centre));
        // The new press first ends the old one with up and exit, without a click, and then runs
        // its own full course.
        Tap(Centre);

        Assert.Equal("button down, button up, button exit, button down, button up, button click", Heard());
    }

    [Fact]
    public void A_press_that_the_system_calls_off_is_no_click()
    {
        Listener("button");
        Step(() => input.Press(Centre));
        Step(() => input.Cancel(Centre));
        Assert.Equal("button down, button up, button exit", Heard());
        Assert.False(input.PointerIsDown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_held_while_the_player_turns_to_something_else_is_let_go(bool isMinimised)
    {
        var app = stage.Get<AppState>();
        // The button stands in a list that can be dragged, so a press still held on return would
        // show itself in the move of 40 below, which is enough to begin a drag.
        Listener("button", Dragger("list").Object);
        Step(() =>
        {
            input.KeyDown(Key.Enter);
            input.Press(Centre);
            Leave(true);
        });
        Assert.Equal("button down, button up, button exit", Heard());

        Step(() => Leave(false));
        Step(() => input.Move(Centre + new Vector2(0, 40)));
        Assert.Equal("", Heard());
        // A key still held would count this as a repeat and not as going down, so the assertion
        // proves that leaving let go of it.
        Step(() => input.KeyDown(Key.Enter));
        Assert.True(input.WentDown(Key.Enter));

        // The two calls have opposite senses: being away means paused is true but focus is false.
        void Leave(bool isAway)
        {
            if (isMinimised)
                app.SetPaused(isAway);
            else
                app.SetFocus(!isAway);
        }
    }

    [Fact]
    public void The_topmost_graphic_takes_the_click_and_decoration_lets_it_through()
    {
        var below = Listener("below");
        var above = Listener("above");
        var decoration = Place(screen.Canvas).Add<Sprite>();
        Tap(Centre);
        Assert.Contains("above click", Heard());

        below.Order = 1;
        Tap(Centre);
        Assert.Contains("below click", Heard());

        below.TakesTaps = false;
        Tap(Centre);
        Assert.Contains("above click", Heard());

        decoration.TakesTaps = true; // now it blocks the click, though no handler is told
        decoration.Layer = 1;
        Tap(Centre);
        Assert.Equal("", Heard());
        // The button still runs, so its silence comes from the decoration in front of it.
        Assert.True(above.IsRunning);
    }

    [Fact]
    public void What_a_crop_hides_is_not_hit()
    {
        // The window shows 150 to 250 right of the centre, while the row of 1000 spans -300 to
        // 700. The row thus lies under both taps but is hidden at the first.
        var window = Place(screen.Canvas);
        window.Transform.Offset = new Vector2(200, 0);
        window.Add<Crop>();
        Listener("row", window).Transform.Size = new Vector2(1000);

        Tap(Centre);
        Assert.Equal("", Heard());

        Tap(Centre + new Vector2(200, 0));
        Assert.Contains("row click", Heard());
    }

    [Fact]
    public void A_drag_goes_to_the_nearest_who_drags_and_ends_the_press_below()
    {
        var list = Dragger("list");
        Listener("button", list.Object);

        // A move of 5 stays under the threshold and ends as a click. A move of 40 goes to the
        // list, as the button itself handles no drags, and the button gets its up without a click.
        Drag(new Vector2(0, 5));
        Assert.Equal("button down, button up, button click", Heard());

        Drag(new Vector2(0, 40));
        Assert.Equal("button down, list begin, button up, list drag, list end", Heard());
    }

    [Fact]
    public void A_drag_can_be_refused_or_handed_over()
    {
        var list = Dragger("list");
        Listener("button", list.Object);
        // Without a target the press goes on as if there were no drag, and since 40 is still over
        // the button, the release clicks.
        list.Begins = pointer => pointer.DragTarget = null;
        Drag(new Vector2(0, 40));
        Assert.Equal("button down, list begin, button up, button click", Heard());

        var other = Dragger("other");
        other.Object.Place = 0;
        // The target is read after the begin call, so the other dragger hears the drag and its end
        // but no begin.
        list.Begins = pointer => pointer.DragTarget = other;
        Drag(new Vector2(0, 40));
        Assert.Equal("button down, list begin, button up, other drag, other end", Heard());
    }

    [Fact]
    public void A_second_finger_counts_only_with_multi_touch()
    {
        Listener("button");
        input.MultiTouch = false;
        Step(() => input.Press(Centre));
        Step(() => input.Press(Centre, pointer: 1));
        Assert.Equal(1, input.PointerCount);

        input.MultiTouch = true;
        // The second finger is reported anew because its first press was not kept while
        // multi-touch was off.
        Step(() => input.Press(Centre, pointer: 1));
        Assert.Equal(2, input.PointerCount);
    }

    [Fact]
    public void Keys_and_the_pointer_go_down_for_one_frame()
    {
        Step(() =>
        {
            input.KeyDown(Key.Escape);
            input.Press(Centre);
        });
        Assert.True(input.WentDown(Key.Escape) && input.IsDown(Key.Escape) && input.PointerWentDown && input.PointerIsDown);

        Step(() => input.KeyDown(Key.Escape)); // the keyboard repeats it
        Assert.False(input.WentDown(Key.Escape) || input.PointerWentDown);
        Assert.True(input.IsDown(Key.Escape) && input.PointerIsDown);

        Step(() =>
        {
            input.KeyUp(Key.Escape);
            input.Release(Centre);
        });
        Assert.True(input.WentUp(Key.Escape) && input.PointerWentUp);
        Assert.False(input.IsDown(Key.Escape) || input.PointerIsDown);
    }

    [Fact]
    public void A_mouse_asks_about_what_it_has_moved_to_and_rests_on()
    {
        Listener("button");
        Tap(Centre);
        Assert.Equal("button down, button up, button click", Heard());
        Rest(Centre + Vector2.One);
        Assert.Equal("", Heard()); // it was there to click

        Step(() => input.Move(Vector2.Zero));
        Step(() => input.Move(Centre));
        Assert.Equal("", Heard()); // it may be on its way
        // The mouse has to stay for a while before the button hears of it; the short frames above
        // were not enough. The further small move on the same button brings no second rest.
        stage.Step(1);
        Rest(Centre + Vector2.One);
        Assert.Equal("button rest", Heard());

        Rest(Vector2.Zero);
        Assert.Equal("button rest end", Heard());

        Rest(Centre);
        // The press ends the rest before the button hears that it is down.
        Tap(Centre);
        Assert.Equal("button rest, button rest end, button down, button up, button click", Heard());
    }

    [Fact]
    public void A_mouse_that_has_left_the_window_asks_nothing_and_a_key_ends_the_answer()
    {
        Listener("button");
        Step(() => input.Move(Centre));
        Step(input.Leave);
        stage.Step(1);
        Assert.Equal("", Heard());

        Rest(Centre);
        Step(() => input.KeyDown(Key.Escape));
        // The mouse is still on the same button, so after the key a small move does not start a
        // new rest.
        Rest(Centre + Vector2.One);
        Assert.Equal("button rest, button rest end", Heard());
    }

    /// <summary>
    /// The short frame takes in the move, and the full second after it is long enough to count as
    /// resting.
    /// </summary>
    private void Rest(Vector2 place)
    {
        Step(() => input.Move(place));
        stage.Step(1);
    }

    /// <summary>
    /// Press and release fall into the same frame, and both must still be told in order.
    /// </summary>
    private void Tap(Vector2 place) =>
        Step(() =>
        {
            input.Press(place);
            input.Release(place);
        });

    /// <summary>
    /// Uses a frame for each part, so that the drag begins on the move and before the release.
    /// </summary>
    private void Drag(Vector2 way)
    {
        Step(() => input.Press(Centre));
        Step(() => input.Move(Centre + way));
        Step(() => input.Release(Centre + way));
    }

    private void Step(Action report)
    {
        report();
        stage.Step(0.02);
    }

    private string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    private static SceneObject Place(SceneObject parent)
    {
        var place = new SceneObject("place", parent);
        place.Transform.Size = new Vector2(100);
        return place;
    }

    /// <summary>
    /// Gives the listener the shared list in place of its own. With a parent it stands inside that
    /// object, which lets drags and crops of the parent apply to it.
    /// </summary>
    private Listener Listener(string name, SceneObject? parent = null)
    {
        var listener = Place(parent ?? screen.Canvas).Add<Listener>();
        (listener.Name, listener.Heard) = (name, heard);
        return listener;
    }

    private Dragger Dragger(string name)
    {
        var dragger = Place(screen.Canvas).Add<Dragger>();
        (dragger.Name, dragger.Heard) = (name, heard);
        return dragger;
    }
}

/// <summary>Writes down what it hears of a drag.</summary>
internal sealed class Dragger : Component, IDragHandler
{
    public string Name { get; set; } = "";

    public List<string> Heard { get; set; } = [];

    /// <summary>
    /// Called after the begin is written down, so the record is complete even if a test changes the
    /// DragTarget here.
    /// </summary>
    public Action<PointerEvent>? Begins { get; set; }

    public void OnBeginDrag(PointerEvent pointer)
    {
        Heard.Add($"{Name} begin");
        Begins?.Invoke(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Heard.Add($"{Name} drag");

    public void OnEndDrag(PointerEvent pointer) => Heard.Add($"{Name} end");
}
