using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A list of rows, each 100 high, in a window of 400.</summary>
public sealed class ScrollerTests : IDisposable
{
    private static readonly AutoScrollParameters Locking = new(
        AutoScrollAlignment.TargetVisible,
        lockOnStart: true,
        unlockOnEnd: true
    );

    private readonly WidgetStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(360, 640)]
    [InlineData(1440, 2560)]
    public void The_content_follows_the_finger_in_a_window_of_any_size(int width, int height)
    {
        var list = List(20);
        stage.Stage.Get<Screen>().Resize(width, height);
        var scale = width / 720f;

        stage.Press(0, -100 * scale);
        stage.Move(0, 0);
        var start = Top(list);
        stage.Move(0, 120 * scale);

        Assert.Equal(120, Top(list) - start, 0.1f);
    }

    [Fact]
    public void Let_go_it_runs_on_by_its_last_steps_unless_the_finger_has_come_to_rest()
    {
        var list = List(20, "inertiaStrength='10'");
        Drag(list, 100, 10, 12, 14, 16);
        stage.Release(0, 152);
        Assert.True(list.isScrolling);
        var start = Top(list);
        stage.Wait(5);
        Assert.Equal(140 * 0.02f / (1 - 0.95f), Top(list) - start, 6f);
        Assert.False(list.isScrolling);

        Drag(list, 20, 20, 20);
        stage.Wait(0.2);
        start = Top(list);
        stage.Release(0, 60);
        stage.Wait(1);
        Assert.Equal(start, Top(list));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_wheel_takes_it_equally_far_at_any_frame_rate_and_it_rests_soon(int rate)
    {
        var list = List(40, "inertiaStrength='30'");
        stage.Frame = 1.0 / rate;
        var start = Top(list);
        list.OnWheel(null!, new Vector2(0, -3));
        stage.Wait(0.6f);

        Assert.Equal(480, Top(list) - start, 1f);
        Assert.False(list.isScrolling);
    }

    [Fact]
    public void Past_its_end_it_shows_less_of_the_way_and_springs_back_to_the_end()
    {
        var thresholds = new List<bool>();
        var list = List(20);
        list.onFlexThresholdTriggered += thresholds.Add;
        var end = Top(list);

        Drag(list, -300);
        var overhang = end - Top(list);
        Assert.InRange(overhang, 200, 299);
        stage.Wait(0.5); // held there it doesn't creep
        Assert.Equal(overhang, end - Top(list), 0.5f);

        stage.Release(0, -300);
        stage.Wait(3);
        Assert.Equal(end, Top(list), 0.05f);
        Assert.False(list.isScrolling);
        Assert.Equal([true], thresholds); // the upper end
    }

    [Fact]
    public void Without_flex_no_frame_shows_it_past_its_end()
    {
        var list = List(20, "canFlex='false'");
        var end = Top(list);
        stage.Press(0, 0);
        for (var way = 20; way <= 300; way += 40)
        {
            stage.Move(0, -way);
            Assert.Equal(end, Top(list), 0.05f);
        }
    }

    [Theory]
    [InlineData("CenterInScrollArea", -100)]
    [InlineData("ClampToMaxOfScrollArea", 0)]
    [InlineData("ClampToMinOfScrollArea", -200)]
    public void Few_rows_rest_at_their_place(string handling, float top)
    {
        var list = List(2, $"whenContentFitsWithinScrollArea='{handling}'");
        stage.Wait(2);
        Assert.Equal(top, Top(list), 0.05f);

        Drag(list, 90);
        stage.Release(0, 90);
        stage.Wait(3);
        Assert.Equal(top, Top(list), 0.05f);
    }

    [Theory]
    [InlineData(AutoScrollAlignment.TargetVisible, 2, 0)]
    [InlineData(AutoScrollAlignment.TargetVisible, 9, 600)]
    [InlineData(AutoScrollAlignment.TargetCentered, 9, 750)]
    [InlineData(AutoScrollAlignment.TargetAlongMaximum, 9, 900)]
    [InlineData(AutoScrollAlignment.TargetAlongMinimum, 9, 600)]
    [InlineData(AutoScrollAlignment.TargetCentered, 0, 0)] // no further than there is content
    [InlineData(AutoScrollAlignment.TargetAlongMaximum, 19, 1600)]
    public void It_brings_a_row_where_it_is_wanted(AutoScrollAlignment alignment, int row, float way)
    {
        var list = List(20);
        var start = Top(list);
        var done = 0;

        list.AutoScrollTo(Row(list, row), new AutoScrollParameters(alignment, true, true), () => done++);
        stage.Wait(0.5);
        var atHalfTime = Top(list) - start;
        stage.Wait(1);

        Assert.Equal((1, false), (done, list.isLocked));
        Assert.Equal(way, Top(list) - start, 0.1f);
        Assert.Equal(way / 2, atHalfTime, 40f);
    }

    [Fact]
    public void Requests_replace_each_other_until_one_is_under_way()
    {
        var list = List(20);
        var heard = new List<string>();
        Action Hear(string what) => () => heard.Add(what);
        var plain = new AutoScrollParameters(AutoScrollAlignment.TargetAlongMaximum, false, false);

        list.AutoScrollTo(Row(list, 5), plain, Hear("first"));
        list.AutoScrollTo(Row(list, 8), plain, Hear("second"), ignoreDuration: true);
        stage.Wait(0.02);
        var start = Top(list);
        list.AutoScrollTo(Row(list, 2), Locking with { alignment = AutoScrollAlignment.TargetAlongMaximum }, Hear("third")); // a jump is no reason to wait
        stage.Wait(0.1);
        list.AutoScrollTo(Row(list, 9), plain, Hear("fourth"), onSkip: Hear("no fourth"));
        stage.Press(0, 0);
        stage.Move(0, 50);
        Assert.False(list.isBeingDragged); // locked meanwhile
        stage.Release(0, 50);
        stage.Wait(2);

        Assert.Equal(["no fourth", "third"], heard);
        Assert.Equal(-600, Top(list) - start, 0.1f);
    }

    [Fact]
    public void Whatever_ends_an_auto_scroll_early_opens_the_list_again()
    {
        var list = List(20);
        list.AutoScrollTo(Row(list, 15), Locking);
        stage.Wait(0.1);
        list.Object.IsActiveSelf = false;
        list.Object.IsActiveSelf = true;
        Assert.Equal((false, false), (list.isLocked, list.isAutoScrolling));

        Drag(list, 50);
        list.Object.IsActiveSelf = false; // under the finger
        list.Object.IsActiveSelf = true;
        stage.Release(0, 50);
        Assert.False(list.isScrolling);

        list.AutoScrollTo(Row(list, 15), Locking with { lockOnStart = false });
        stage.Wait(0.1);
        Drag(list, 50);
        Assert.Equal((true, false), (list.isBeingDragged, list.isAutoScrolling));
    }

    [Theory]
    [InlineData(96, 15, true)]
    [InlineData(192, 15, false)]
    [InlineData(192, 25, true)]
    public void A_drag_begins_after_the_same_way_on_any_screen(float dpi, float way, bool drags)
    {
        var list = List(20);
        new SceneObject("input").Add<NormalizedDragThreshold>();
        stage.Stage.Get<Screen>().Resize(720, 1280, dpi);

        stage.Press(0, 0);
        stage.Move(0, way);

        Assert.Equal(drags, list.isBeingDragged);
    }

    [Theory]
    [InlineData(30, 5, false, 1)]
    [InlineData(0, 30, false, 0)]
    [InlineData(0, 30, true, 1)]
    public void A_click_may_slide_where_the_list_does_not_scroll(float right, float up, bool isLocked, int expected)
    {
        var clicks = 0;
        var list = List(20, rowContent: "<Button size='100% 100%'><clip name='Pressed' while='Pressed' alpha='1'/></Button>");
        foreach (var button in list.Object.GetBelow<TzoButton>())
            button.onClick += () => clicks++;
        if (isLocked)
            list.Lock();

        stage.Press(0, -70);
        stage.Move(right, up - 70);
        stage.Release(right, up - 70);

        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void Rows_out_of_sight_are_hidden_and_come_back()
    {
        var list = List(20);
        stage.Wait(0.1);
        Assert.Equal(Enumerable.Range(0, 4), Shown(list));

        list.AutoScrollTo(Row(list, 10), Locking with { alignment = AutoScrollAlignment.TargetCentered }, ignoreDuration: true);
        stage.Wait(0.1);
        Assert.Equal(Enumerable.Range(8, 5), Shown(list));
    }

    [Fact]
    public void Scrolling_leaves_no_more_to_clean_up_than_standing_still()
    {
        var list = List(
            60,
            rowContent: "<Sprite size='100% 100%'/><Label plain='Row'/><Button size='50 50'><clip name='Pressed' while='Pressed' alpha='1'/></Button>"
        );
        stage.Stage.Draw += () => stage.Stage.Get<Screen>().Capture(0.1f).Dispose();
        Glide(list, 50); // every row was seen once, and its text is set
        Glide(list, -50);

        var still = Allocated(() => stage.Wait(1));
        var scrolling = Allocated(() => Glide(list, 50));

        Assert.InRange((scrolling - still) / 60, -still, 100); // bytes a frame
    }

    private static long Allocated(Action act)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        act();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>For a second.</summary>
    private void Glide(CustomScroller list, float step)
    {
        var content = list.Object.Children[0].Transform;
        for (var i = 0; i < 60; i++)
        {
            list.ScrollToPosition(0, content.LocalPosition.Y + step);
            stage.Wait(1 / 60.0);
        }
    }

    private static Transform Row(CustomScroller list, int row) => list.Object.Children[0].Children[row].Transform;

    private static IEnumerable<int> Shown(CustomScroller list) =>
        list
            .Object.GetBelow<HideableRow>(includeInactive: true)
            .Select((row, place) => (row, place))
            .Where(one => !one.row.isHidden)
            .Select(one => one.place);

    /// <summary>How far the first row's upper edge is above that of the window.</summary>
    private static float Top(CustomScroller list)
    {
        list.GetLimitInfo(out _, out _, out _, out var contentMax);
        return contentMax - 200;
    }

    private CustomScroller List(int rows, string settings = "", string rowContent = "")
    {
        var list = stage.Make<CustomScroller>(
            $"""
            <CustomScroller size="400 400" scrollAxis="Y" {settings}>
              <AdvancedLayoutGroup field="contentContainer" size="100% 100%" mainOrder="TopToBottom" secondaryOrder="LeftToRight" processInactiveChildren="true">
                {string.Concat(Enumerable.Repeat($"<HideableRow min='400 100'>{rowContent}</HideableRow>", rows))}
              </AdvancedLayoutGroup>
            </CustomScroller>
            """
        );
        list.Init(stage.Updates);
        stage.Wait(0.1);
        return list;
    }

    /// <summary>Presses the middle and moves, without letting go.</summary>
    private void Drag(CustomScroller list, params float[] steps)
    {
        stage.Press(0, -11);
        stage.Move(0, 0); // now it counts as a drag
        Assert.True(list.isBeingDragged);
        var place = 0f;
        foreach (var step in steps)
            stage.Move(0, place += step);
    }
}
