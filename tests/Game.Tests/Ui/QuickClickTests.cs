using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class QuickClickTests : IDisposable
{
    private readonly TestUi ui = new();

    public QuickClickTests() => ui.Stage.Get<QuickClicks>();

    public void Dispose() => ui.Dispose();

    [Theory]
    [InlineData("spends='true'", 1)]
    [InlineData("spends='true' paysEachClick='true'", 2)]
    [InlineData("", 2)]
    public void It_pays_once_unless_each_click_is_to_pay(string attributes, int counted)
    {
        var clicks = 0;
        ui.AddButton(attributes, y: 0).onClick += () => clicks++;
        ui.Tap(0, 0);
        ui.Wait(0.1f);
        ui.Tap(0, 0);
        Assert.Equal(counted, clicks);

        ui.Wait(0.3f);
        ui.Tap(0, 0);
        Assert.Equal(counted + 1, clicks);
    }

    [Theory]
    [InlineData("spends='true'", 0.1f, 0)]
    [InlineData("spends='true'", 0.3f, 1)]
    [InlineData("", 0.1f, 1)]
    public void It_pays_no_price_that_its_first_half_has_uncovered(string attributes, float pause, int counted)
    {
        var clicks = 0;
        ui.AddButton(attributes, y: 0).onClick += () => clicks++;
        var window = ui.AddButton("", y: 0);
        window.onClick += window.Object.Destroy;
        ui.Tap(0, 0);
        ui.Wait(pause);
        ui.Tap(0, 0);
        Assert.Equal(counted, clicks);
    }

    [Fact]
    public void In_a_list_that_moves_a_row_of_clicks_pays_only_where_it_began()
    {
        var paid = new int[2];
        var rows = Array.ConvertAll(new[] { 0, 1 }, row =>
        {
            var button = ui.AddButton("spends='true' paysEachClick='true'", y: 0);
            button.onClick += () => paid[row]++;
            var place = new SceneObject("row", ui.Stage.Get<Screen>().Canvas).Add<ListedRow>();
            button.Object.SetParent(place.Object);
            return place.Object;
        });
        Click(0, clicks: 8);
        Assert.Equal([8, 0], paid);
        Click(1, clicks: 8);
        Assert.Equal([8, 0], paid);
        Click(0, clicks: 1);
        Assert.Equal([9, 0], paid);

        ui.Input.Wheel(default, new(0, 1)); // now the player has moved the list
        Click(1, clicks: 1);
        ui.Wait(1.1f);
        Click(0, clicks: 1);
        Assert.Equal([10, 1], paid);

        void Click(int row, int clicks)
        {
            (rows[row].IsActiveSelf, rows[1 - row].IsActiveSelf) = (true, false);
            for (; clicks > 0; clicks--)
            {
                ui.Tap(0, 0);
                ui.Wait(0.1f);
            }
        }
    }

    [Fact]
    public void A_click_that_a_blocker_has_swallowed_is_no_first_half()
    {
        var clicks = 0;
        ui.AddButton("spends='true'", y: 0).onClick += () => clicks++;
        ui.Views.Add<InputBlockerView>(ui.Blocker, blocker =>
        {
            ui.Tap(0, 0);
            blocker.Disable();
        });
        ui.Tap(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Two_clicks_in_two_places_both_count()
    {
        var clicks = 0;
        foreach (var y in new[] { 0, 300 })
            ui.AddButton("spends='true'", y).onClick += () => clicks++;
        ui.Tap(0, 0);
        ui.Tap(0, 300);
        Assert.Equal(2, clicks);
    }
}

internal sealed class ListedRow : HideableView;
