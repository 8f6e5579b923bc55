/*
 * Plays clicks and keys into buttons, input fields and dropdowns and checks their events and
 * texts. Place and Field build the widgets on the canvas, and Tap, Type and Press send input and
 * then step the stage by 0.1 s, since input takes effect when the stage runs. Positions count from
 * the middle of the screen with y growing upwards, which is also where an object without an offset
 * lies. Of two objects in the same place, the one made later is on top.
 */
using System.Numerics;
using System.Text;

namespace Tessaro.Engine.Tests;

/// <summary>Uses each widget as a player does, with clicks and keys.</summary>
public sealed class WidgetTests : IDisposable
{
    /// <summary>
    /// A fixed start of the clock keeps the tests independent of the day on which they run.
    /// </summary>
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly Input input;

    public WidgetTests() => input = stage.Get<Input>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_button_is_clicked_until_it_is_switched_off_and_then_still_covers_what_is_beneath()
    {
        var clicks = new List<string>();
        // Both buttons lie in the middle, so this one would get the click if the upper one let it
        // through.
        Place(100).Add<Button>().Clicked += () => clicks.Add("beneath");
        var button = Place(100).Add<Button>();
        button.Clicked += () => clicks.Add("first");
        button.Clicked += () => clicks.Add("second");

        Tap(0, 0);
        button.Interactable = false;
        Tap(0, 0);
        // Click from code must respect Interactable just as a tap does.
        button.Click();

        // Handlers run in the order in which they were added, and once per tap.
        Assert.Equal(["first", "second"], clicks);
    }

    [Fact]
    public void A_field_takes_what_is_typed_filtered_and_cut_until_the_next_click_elsewhere()
    {
        var field = Field();
        field.Filter = char.IsAsciiLetterOrDigit;
        field.MostCharacters = 6;

        Type("lost"); // no field has the keyboard yet
        Tap(0, 0);
        // The filter leaves "abc". Two steps left put the caret behind the a, "12" makes "a12bc"
        // and Backspace "a1bc". From the end, "xyz" finds room for only two of its letters, which
        // gives "a1bcxy".
        Type("a<b>\nc");
        Press(Key.Left);
        Press(Key.Left);
        Type("12");
        Press(Key.Backspace);
        Press(Key.End);
        Type("xyz");
        Assert.Equal("a1bcxy", field.Text);

        // The field reaches 200 units from the middle, so this point lies outside it and takes the
        // keyboard away.
        Tap(0, 300);
        Type("more");
        // The label must lose the caret as well and show nothing but the text.
        Assert.Equal(("a1bcxy", "a1bcxy"), (field.Text, field.Label.Text));
        Assert.False(input.IsTyping);
    }

    [Fact]
    public void A_click_within_one_frame_leads_from_field_to_field()
    {
        var (first, second) = (Field(), Field());
        second.Transform.Offset = new Vector2(0, 500);
        Tap(0, 0);

        var point = stage.Get<Screen>().Size / 2 + new Vector2(0, 500);
        input.Press(point);
        // No step comes between press and release, so both arrive in the same frame and the field
        // must not miss the click.
        input.Release(point);
        stage.Step(0.1);
        Type("cats");
        Assert.Equal(("", "cats"), (first.Text, second.Text));
    }

    [Fact]
    public void A_held_key_repeats_and_a_whole_text_is_cut_and_pasted()
    {
        var field = Field();
        field.Text = "alley cats";
        Tap(0, 0);

        input.KeyDown(Key.Backspace);
        stage.Step(0.1);
        Assert.Equal("alley cat", field.Text);
        for (var i = 0; i < 10; i++)
            stage.Step(0.1);
        // The first press left nine characters. Within the next second, holding the key has to
        // remove at least four more.
        Assert.InRange(field.Text.Length, 0, 5);
        // Without this the key would go on repeating and eat the next text.
        input.KeyUp(Key.Backspace);

        field.Text = "dogs";
        Press(Key.SelectAll);
        Press(Key.Cut);
        Assert.Equal("", field.Text);
        Press(Key.Paste);
        Press(Key.Paste);
        Assert.Equal("dogsdogs", field.Text);
    }

    [Fact]
    public void A_selected_text_is_replaced_only_by_something()
    {
        var field = Field();
        field.Text = "dogs";
        field.MostCharacters = 4;
        Tap(0, 0);
        Press(Key.SelectAll);
        // The line break is filtered out, so the paste brings nothing and the selection must stay
        // as it is.
        stage.Get<Device>().Clipboard = "\n";
        Press(Key.Paste);
        Assert.Equal("dogs", field.Text);

        // The field is full with four characters. The new ones fit only because the selected ones
        // make room first, which also shows that the selection outlasted the empty paste.
        Type("cats");
        Assert.Equal("cats", field.Text);
    }

    [Fact]
    public void A_long_text_shows_the_part_around_the_caret()
    {
        var field = Field();
        field.Text = "The most honest raccoon in the whole wide alley";
        Tap(0, 0);
        Assert.EndsWith("wide alley", field.Label.Text);
        // The lower bound makes sure that the shown part uses the 400 units of the field.
        Assert.InRange(field.Label.PreferredWidth, 350, 400);

        Press(Key.Home);
        Assert.StartsWith("The most", field.Label.Text);
        Assert.InRange(field.Label.PreferredWidth, 350, 400);
    }

    [Fact]
    public void A_long_text_is_never_cut_within_a_character()
    {
        var field = Field();
        Tap(0, 0);
        for (var i = 0; i < 40; i++)
        {
            // The narrow i in every third step shifts the letters, so that the cut falls at ever
            // different places.
            Type(i % 3 == 0 ? "i𝐖" : "𝐖"); // a W that takes two chars, as emoji do
            AssertWhole(field.Label.Text);
        }

        Press(Key.Home);
        AssertWhole(field.Label.Text);
        // The whole text has 94 chars, 40 letters of two and 14 of one, so at most 78 means that a
        // part is hidden.
        Assert.InRange(field.Label.Text.Length, 2, 78);

        // EnumerateRunes gives the replacement character for half a surrogate pair, which is what
        // a cut within a letter leaves.
        static void AssertWhole(string shown) => Assert.DoesNotContain(Rune.ReplacementChar, shown.EnumerateRunes());
    }

    [Fact]
    public void What_looks_like_one_character_is_one()
    {
        var field = Field();
        field.MostCharacters = 6;
        Tap(0, 0);
        Type("a🦝b🦊");
        // Two steps left pass the fox and the b, so Backspace takes the whole raccoon and not one
        // of its two chars.
        Press(Key.Left);
        Press(Key.Left);
        Press(Key.Backspace);
        Assert.Equal("ab🦊", field.Text);

        // Only the a is left after these two, so "bcdef" fills the six characters and the fox is
        // turned away.
        Press(Key.Delete);
        Press(Key.Delete);
        Type("bcdef🦊");
        Assert.Equal("abcdef", field.Text);
    }

    [Fact]
    public void A_dropdown_lists_its_options_and_closes_after_a_choice_or_a_click_beside()
    {
        var chosen = new List<int>();
        var place = Place(100);
        var dropdown = place.Add(new Dropdown { Caption = Place(100, place).Add<Label>() });
        dropdown.Options = ["one", "two", "three"];
        dropdown.Changed += chosen.Add;

        Tap(0, 0);
        Assert.True(dropdown.IsOpen);
        // The rows are as high as the dropdown, 100 units: "one" lies at -100 and "two" at -200.
        Tap(0, -200);
        Assert.Equal((false, "two", 1), (dropdown.IsOpen, dropdown.Caption.Text, dropdown.Value));

        Tap(0, 0);
        Tap(0, 200);
        Assert.Equal((false, 1), (dropdown.IsOpen, dropdown.Value));
        // The chosen index 1 no longer exists, so the value falls back to 0 and Changed tells of
        // it.
        dropdown.Options = ["only"];
        Assert.Equal([1, 0], chosen);
    }

    [Fact]
    public void A_list_without_room_below_opens_upwards_in_the_same_order()
    {
        var place = Place(100);
        place.Transform.Offset = new Vector2(0, -500);
        var dropdown = place.Add(new Dropdown { Caption = Place(100, place).Add<Label>(), Options = ["one", "two", "three"] });

        Tap(0, -500);
        // The list now ends right above the dropdown, with "three" at -400, "two" at -300 and
        // "one" at -200.
        Tap(0, -400);

        Assert.Equal("three", dropdown.Caption.Text);
    }

    private InputField Field()
    {
        var place = Place(400);
        return place.Add(new InputField { Label = Place(400, place).Add<Label>() });
    }

    private SceneObject Place(float size, SceneObject? parent = null)
    {
        var place = new SceneObject("place", parent ?? stage.Get<Screen>().Canvas);
        place.Transform.Size = new Vector2(size);
        return place;
    }

    /// <summary>In layout units from the middle.</summary>
    private void Tap(float x, float y)
    {
        var point = stage.Get<Screen>().Size / 2 + new Vector2(x, y);
        input.Press(point);
        // The step in between lets the widgets see the press and the release in different frames.
        stage.Step(0.1);
        input.Release(point);
        stage.Step(0.1);
    }

    private void Type(string text)
    {
        input.Type(text);
        stage.Step(0.1);
    }

    private void Press(Key key)
    {
        // The key is held for one step only, too short for it to repeat.
        input.KeyDown(key);
        stage.Step(0.1);
        input.KeyUp(key);
        stage.Step(0.1);
    }
}
