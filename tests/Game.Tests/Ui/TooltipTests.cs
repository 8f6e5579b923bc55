using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class TooltipTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly TooltipManager tooltips = new();

    public TooltipTests() => tooltips.Load(TestUi.Dialog, TestUi.Top, ui.Blocker, ui.Views, ui.Layers, null);

    public void Dispose() => ui.Dispose();

    // The screen is 720 units wide and 1280 high, the target 200 and 200, the tooltip 300 and 100.
    [Theory]
    [InlineData(0, 400, PositionAlignment.VERTICAL, Positioning.BOTTOM, 0, 250)]
    [InlineData(0, 0, PositionAlignment.VERTICAL, Positioning.BOTTOM, 0, -150)] // equal room
    [InlineData(0, 400, PositionAlignment.HORIZONTAL, Positioning.RIGHT, 250, 400)] // equal room
    [InlineData(100, 0, PositionAlignment.HORIZONTAL, Positioning.LEFT, -150, 0)]
    [InlineData(100, -300, PositionAlignment.ANY, Positioning.TOP, 100, -150)]
    public void A_tooltip_stands_where_there_is_most_room(
        float x,
        float y,
        PositionAlignment alignment,
        Positioning side,
        float atX,
        float atY
    )
    {
        var tooltip = Add(x, y, alignment, out var chosen);
        var place = tooltip.Transform.Position * Screen.UnitsPerWorldUnit;
        Assert.Equal((side, atX, atY), (chosen, MathF.Round(place.X), MathF.Round(place.Y)));
    }

    [Fact]
    public void The_next_click_anywhere_takes_all_of_them_down_unless_one_still_comes_in()
    {
        Add(0, 0, PositionAlignment.ANY, out _);
        Add(0, 300, PositionAlignment.ANY, out _);
        ui.Tap(-300, -500);
        Assert.True(tooltips.isTooltipActive);

        ui.Wait(0.3f);
        ui.Tap(-300, -500);
        Assert.Equal((false, false), (tooltips.isTooltipActive, tooltips.GetStateInfo().inputIsBlocked));
        tooltips.Cleanup();
        Assert.Equal((0, 0), (ui.Views.GetStateInfo().totalViews, ui.Layers.GetStateInfo().totalObjects));
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void The_click_that_closes_them_also_does_what_it_was_aimed_at_unless_it_was_aimed_at_the_tooltip()
    {
        var (paid, covered) = (0, 0);
        ui.AddButton("spends='true'", y: -500).onClick += () => paid++;
        ui.AddButton("", y: 250).onClick += () => covered++;
        Add(0, 400, PositionAlignment.VERTICAL, out _); // it stands at 250
        ui.Wait(0.3f);
        ui.Tap(0, -500);
        Assert.Equal((false, 1), (tooltips.isTooltipActive, paid));

        Add(0, 400, PositionAlignment.VERTICAL, out _);
        ui.Wait(0.3f);
        ui.Tap(0, 250);
        Assert.Equal((false, 0), (tooltips.isTooltipActive, covered));
    }

    [Fact]
    public void A_price_says_at_each_click_why_it_cant_be_paid_until_it_can()
    {
        var price = ui.AddButton("spends='true'", y: -500);
        var (paid, asked) = (0, 0);
        price.onClick += () => paid++;
        price.onDisabledClick += () => asked++;
        price.onDisabledClick += () => Add(price.Object, PositionAlignment.ANY, out _);
        price.Disable();
        Ask();
        Ask();
        Assert.Equal((true, 2, 0), (tooltips.isTooltipActive, asked, paid));

        price.Enable();
        Ask();
        Assert.Equal((false, 2, 1), (tooltips.isTooltipActive, asked, paid));

        void Ask()
        {
            ui.Tap(0, -500);
            ui.Wait(1.6f);
        }
    }

    [Fact]
    public void A_tooltip_goes_when_its_target_is_scrolled_away_but_not_when_it_shakes()
    {
        var target = ui.AddButton("", y: 0).Object;
        Add(target, PositionAlignment.ANY, out _);
        target.Transform.Offset += new Vector2(12, 0);
        ui.Wait(0.3f);
        Assert.True(tooltips.isTooltipActive);

        target.Transform.Offset += new Vector2(0, 100);
        ui.Wait(0.1f);
        Assert.False(tooltips.isTooltipActive);
        Assert.Empty(ui.Log);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.5f)]
    public void A_tooltip_that_refuses_a_row_of_clicks_stays_and_can_be_read(float pause)
    {
        ui.Stage.Get<QuickClicks>();
        var price = ui.AddButton("spends='true'", y: 0);
        TestTooltip? tooltip = null;
        price.onDisabledClick += () => tooltip = Add(price.Object, PositionAlignment.ANY, out _);
        price.Disable();
        ui.Tap(0, 0);
        for (var clicks = 0; clicks < 10; clicks++)
        {
            ui.Wait(pause);
            ui.Tap(0, 0, whileDown: () => Assert.True(tooltips.isTooltipActive));
        }

        Assert.Equal(1, tooltip!.Transform.LocalScale.X);
        Assert.Single(tooltips.GetStateInfo().tooltips);
    }

    private TestTooltip Add(float x, float y, PositionAlignment alignment, out Positioning side)
    {
        var target = new SceneObject("target", ui.Stage.Get<Screen>().Canvas);
        target.Transform.Size = new Vector2(200);
        target.Transform.Offset = new Vector2(x, y);
        return Add(target, alignment, out side);
    }

    private TestTooltip Add(SceneObject target, PositionAlignment alignment, out Positioning side)
    {
        (TestTooltip? Tooltip, Positioning Side) added = default;
        var data = ui.Get<TestTooltipData>(
            """<TestTooltip size="300 100"><Sprite size="100% 100%" takesTaps="true"/></TestTooltip>"""
        );
        tooltips.Add<TestTooltip>(data, new TooltipAddParameters(target, true, alignment), (tooltip, chosen) =>
            added = (tooltip, chosen)
        );
        side = added.Side;
        return added.Tooltip!;
    }
}
