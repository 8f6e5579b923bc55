namespace Vantor.Tests;

public sealed class StrayClickTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly StrayClicks stray;

    public StrayClickTests() => stray = ui.Stage.Get<StrayClicks>();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_price_that_comes_up_by_itself_isnt_paid_by_a_hand_that_is_still_clicking_there()
    {
        var button = ui.AddButton("spends='true'", y: 0);
        var pressed = 0;
        button.onClick += () => pressed++;
        ui.Tap(0, 0);
        ui.Wait(0.5f);
        stray.NoteChange();
        ui.Tap(0, 0);
        Assert.Equal(1, pressed);

        ui.Wait(1);
        ui.Tap(0, 0); // by now the price has been seen
        stray.NoteChange();
        ui.Wait(0.3f);
        ui.Tap(0, 0); // it came in answer to the last click
        Assert.Equal(3, pressed);
    }

    [Fact]
    public void A_price_that_comes_up_by_itself_isnt_paid_by_the_first_click_of_all()
    {
        var paid = 0;
        ui.AddButton("spends='true'", y: 0).onClick += () => paid++;
        stray.NoteChange();
        ui.Tap(0, 0);
        Assert.Equal(0, paid);
    }

    [Fact]
    public void A_double_click_that_begins_too_early_doesnt_pay_with_its_second_half()
    {
        var paid = 0;
        ui.AddButton("spends='true'", y: 0).onClick += () => paid++;
        ui.Tap(0, 300);
        ui.Wait(1);
        stray.NoteChange();
        ui.Wait(0.4f);
        ui.Tap(0, 0);
        ui.Wait(0.1f);
        ui.Tap(0, 0);
        Assert.Equal(0, paid);
    }

    [Fact]
    public void A_double_click_pays_once_unless_each_click_is_to_pay()
    {
        var (once, each) = (0, 0);
        ui.AddButton("spends='true'", y: 0).onClick += () => once++;
        ui.AddButton("spends='true' paysEachClick='true'", y: 300).onClick += () => each++;
        foreach (var y in new[] { 0, 0, 300, 300 })
            ui.Tap(0, y);
        Assert.Equal((1, 2), (once, each));

        ui.Tap(0, 0);
        ui.Wait(0.3f);
        ui.Tap(0, 0);
        Assert.Equal(3, once);
    }

    [Fact]
    public void A_player_who_buys_in_a_row_has_not_asked_for_what_comes_up_meanwhile()
    {
        var (customers, other) = (0, 0);
        ui.AddButton("spends='true' paysEachClick='true'", y: 0).onClick += () => customers++;
        ui.AddButton("spends='true'", y: 300).onClick += () => other++;
        ui.Tap(0, 0);
        stray.NoteChange();
        ui.Wait(0.3f);
        ui.Tap(0, 300);
        ui.Wait(0.3f);
        ui.Tap(0, 300);
        Assert.Equal((1, 1), (customers, other));
    }

    [Fact]
    public void A_second_click_doesnt_pay_what_the_first_has_brought_up_in_the_same_place()
    {
        var paid = 0;
        ui.AddButton("", y: 0).onClick += () => ui.AddButton("spends='true'", y: 0).onClick += () => paid++;
        ui.Tap(0, 0);
        ui.Wait(0.3f);
        ui.Tap(0, 0);
        Assert.Equal(0, paid);

        ui.Tap(100, 0); // another place
        ui.Wait(0.3f);
        ui.Tap(0, 0);
        Assert.Equal(2, paid);
    }

    [Fact]
    public void Clicks_that_go_on_after_a_window_has_closed_do_nothing_to_what_lies_beneath_until_the_hand_has_rested()
    {
        foreach (var attributes in new[] { "", "spends='true' paysEachClick='true'" })
        {
            var clicks = 0;
            ui.AddButton(attributes, y: 0).onClick += () => clicks++;
            AddClosingButton();
            ClickInARow(5);

            Assert.Equal(0, clicks);
            ui.Wait(0.3f);
            ui.Tap(0, 0);
            ui.Tap(0, 0);
            Assert.Equal(2, clicks);
            ui.Wait(0.5f);
        }
    }

    [Theory]
    [InlineData("", 5)]
    [InlineData("spends='true' paysEachClick='true'", 5)]
    [InlineData("spends='true'", 0)]
    public void Whoever_clicks_on_for_a_second_means_what_is_there_now_unless_it_is_dear(string attributes, int counted)
    {
        var clicks = 0;
        ui.AddButton(attributes, y: 0).onClick += () => clicks++;
        AddClosingButton();
        ClickInARow(10);

        Assert.Equal(counted, clicks);
    }

    [Fact]
    public void A_double_click_on_what_opens_a_window_doesnt_spoil_the_next_click_there()
    {
        var paid = 0;
        AddOpeningButton(() => paid++);
        ui.Tap(0, 0);
        ui.Tap(0, 0);
        Assert.Equal(0, paid);
        ui.Wait(0.35f);
        ui.Tap(0, 0);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void A_hand_that_clicks_on_a_place_until_something_comes_up_there_gets_it_at_once()
    {
        var clicks = 0;
        ClickInARow(3);
        ui.AddButton("", y: 0).onClick += () => clicks++;
        ClickInARow(2);

        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(0.1f, 0)]
    [InlineData(1.2f, 0)]
    [InlineData(1.6f, 1)]
    public void The_click_after_the_last_line_of_a_scene_does_nothing(float pause, int counted)
    {
        var clicks = 0;
        ui.AddButton("", y: 0).onClick += () => clicks++;
        AddClosingButton().onClick += stray.NoteLastLine;
        ui.Tap(0, 0);
        ui.Wait(pause);
        ui.Tap(0, 0);
        Assert.Equal(counted, clicks);

        ui.Wait(0.5f);
        ui.Tap(0, 0);
        Assert.Equal(counted + 1, clicks);
    }

    [Fact]
    public void Whoever_clicks_on_after_a_scene_means_what_is_there_after_a_second()
    {
        var clicks = 0;
        ui.AddButton("spends='true' paysEachClick='true'", y: 0).onClick += () => clicks++;
        AddClosingButton().onClick += stray.NoteLastLine;
        ClickInARow(10);
        Assert.Equal(5, clicks);
    }

    [Fact]
    public void A_price_that_comes_up_by_itself_a_second_after_a_scene_isnt_paid_at_once()
    {
        var paid = 0;
        ui.AddButton("", y: 0).onClick += stray.NoteLastLine;
        ui.AddButton("spends='true'", y: 300).onClick += () => paid++;
        ui.Tap(0, 0);
        ui.Wait(1);
        stray.NoteChange();
        ui.Tap(0, 300);
        Assert.Equal(0, paid);
    }

    [Fact]
    public void A_click_after_a_scene_that_was_read_by_keys_counts()
    {
        var clicks = 0;
        ui.AddButton("", y: 0).onClick += () => clicks++;
        ui.Tap(0, 0);
        ui.Wait(0.5f);
        stray.NoteLastLine();
        ui.Tap(0, 0);
        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(0, 0.1f, 0)] // a double click out of habit
    [InlineData(0, 0.35f, 1)]
    [InlineData(0.5f, 0, 1)] // so slow that the window could be taken for a surprise
    public void A_practised_player_clicks_on_in_a_window_that_a_click_has_opened(float held, float pause, int paid)
    {
        var clicks = 0;
        AddOpeningButton(() => clicks++);
        ui.Tap(0, 0, whileDown: () => ui.Wait(held));
        ui.Wait(pause);
        ui.Tap(0, 0);
        Assert.Equal(paid, clicks);
    }

    [Fact]
    public void A_button_that_comes_up_under_a_pressed_mouse_isnt_clicked_by_its_release()
    {
        var pressed = 0;
        ui.AddButton("", y: 0).onClick += () => pressed++;
        ui.Tap(0, 0, whileDown: () => ui.AddButton("spends='true'", y: 0).onClick += () => pressed++);
        Assert.Equal(0, pressed);
    }

    /// <summary>A click opens a window, with a price in the same place.</summary>
    private void AddOpeningButton(Action onPaid) =>
        ui.AddButton("", y: 0).onClick += () =>
        {
            ui.AddButton("spends='true'", y: 0).onClick += onPaid;
            stray.NoteChange();
        };

    /// <summary>Stands for a window that a click closes.</summary>
    private TzoButton AddClosingButton()
    {
        var button = ui.AddButton("", y: 0);
        button.onClick += button.Object.Destroy;
        return button;
    }

    private void ClickInARow(int clicks)
    {
        for (var i = 0; i < clicks; i++)
        {
            ui.Tap(0, 0);
            ui.Wait(0.2f);
        }
    }
}
