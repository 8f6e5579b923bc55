using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class ViewTests : IDisposable
{
    private const string Looks = """
        <looks>
          <colour name="ink" value="#2B1A3F"/>
          <Label name="small" font="21" colour="ink"/>
          <Button name="button" size="200 96" inside="content">
            <Sprite name="face" size="100% 100%"/>
            <Object name="content">
              <Label name="label" like="small" at="0 6" size="10 10"/>
            </Object>
            <clip name="Pressed" while="Pressed" content.move="0 -8"/>
          </Button>
          <Button name="green" like="button" size="150 60"/>
        </looks>
        """;

    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly AssetLibrary library;
    private readonly List<string> log = [];

    public ViewTests()
    {
        stage.Logged += entry => log.Add(entry.Text);
        library = stage.Get<AssetLibrary>();
        foreach (
            var type in new[]
            {
                typeof(CashView),
                typeof(CashSlot),
                typeof(CashViewData),
                typeof(CashRule),
                typeof(StrictCashRule),
            }
        )
            library.Classes.Add(type);
        library.Add("Looks.xml", Looks);
        library.Add("Layers.xml", """<layers><layer name="Scene"/><layer name="Front"/></layers>""");
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_label_without_a_size_has_the_room_of_its_parent()
    {
        library.Add("Sign.xml", """<Object size="90 40"><Label plain="Far more than fits on this sign"/></Object>""");

        var label = library.Find<ObjectTemplate>("Sign")!.Make(stage.Root).GetBelow<Label>().Single();

        Assert.Equal(new Vector2(90, 40), label.Transform.Size);
    }

    [Fact]
    public void Fields_are_set_before_the_first_callback_and_each_object_has_its_own()
    {
        library.Add(
            "Cash.xml",
            """
            <CashView steps="7" tint="ink 50%" front="Front">
              <Object field="icon, attract">
                <clip name="Attract" scale="0: 1, 1: 2"/>
                <Label field="amount" plain="12" size="10 10"/>
              </Object>
              <Label field="lines" plain="a" size="10 10"/>
              <Label field="lines" plain="b" size="10 10"/>
              <slot place="icon" offset="1 2"/>
              <slot place="amount"/>
            </CashView>
            """
        );

        var view = library.Make<CashView>("Cash", stage.Root);
        var other = library.Make<CashView>("Cash", stage.Root);

        Assert.Equal("12 icon", view.SeenWhenCreated);
        Assert.Equal(["a", "b"], view.Lines.Select(line => line.Text));
        Assert.Same(view.Icon, view.Attract!.Transform);
        Assert.Equal((7, 1), (view.Steps, view.Front));
        Assert.Equal(Colour.Parse("#2B1A3F").WithAlpha(0.5f), view.Tint);
        Assert.Equal([view.Icon!, view.Amount.Transform], view.Slots.Select(slot => slot.place));
        Assert.Equal(new Vector2(1, 2), view.Slots[0].offset);
        Assert.NotSame(view.Lines, other.Lines);
        Assert.NotSame(view.Slots[0], other.Slots[0]);
        Assert.Empty(log);
    }

    [Fact]
    public void Objects_stand_where_their_parent_and_anchor_put_them()
    {
        library.Add(
            "Places.xml",
            """
            <Object size="600 400" at="10 20">
              <Sprite name="bottom" anchor="bottom" at="0 36" size="260 96"/>
              <Sprite name="fill" anchor="left" at="7 0" size="100%-14 50%"/>
              <Sprite name="corner" anchor="top right" size="10 10" turn="90" scale="-1 1"/>
              <Object name="whole" move="5 0"/>
            </Object>
            """
        );

        var view = library.Find<ObjectTemplate>("Places")!.Make(stage.Root);

        Assert.Equal(new Rect(-130 + 10, -200 + 36 + 20, 260, 96), view.Find("bottom")!.Transform.WorldBounds);
        Assert.Equal(new Rect(-300 + 7 + 10, -100 + 20, 586, 200), view.Find("fill")!.Transform.WorldBounds);
        Assert.Equal(new Vector2(600, 400), view.Find("whole")!.Transform.Size);
        Assert.Equal(15, view.Find("whole")!.Transform.Position.X);

        view.Transform.Size = new Vector2(800, 400);
        Assert.Equal(786, view.Find("fill")!.Transform.Size.X);
        Assert.Equal(410, view.Find("corner")!.Transform.Position.X);
    }

    [Fact]
    public void A_like_element_is_a_copy_with_its_own_changes()
    {
        library.Add(
            "Buttons.xml",
            """
            <CashView>
              <Button name="buy" like="green" label.plain="Buy" label.field="amount" face.colour="#FF0000">
                <Object name="icon" order="-1"/>
                <clip name="Pressed" while="Pressed" content.move="0 -4"/>
              </Button>
            </CashView>
            """
        );

        var view = library.Make<CashView>("Buttons", stage.Root);
        var button = view.Object.Find("buy")!;

        Assert.Equal(new Vector2(150, 60), button.Transform.Size);
        Assert.Equal(("Buy", 21), (view.Amount.Text, view.Amount.FontSize));
        Assert.Equal(Colour.Parse("#FF0000"), button.Find("face")!.Get<Sprite>()!.Colour);
        Assert.Equal(["icon", "label"], button.Find("content")!.Children.Select(child => child.Name));

        button.Get<Animator>()!.SetBool("Pressed", true);
        Assert.Equal(-4, button.Find("content")!.Transform.LocalPosition.Y);
    }

    [Fact]
    public void What_is_drawn_is_gathered_in_the_sets_of_the_class_above()
    {
        library.Add(
            "Sets.xml",
            """
            <CashView layerableButton="buy">
              <Sprite name="back"/>
              <Label field="amount" size="10 10"/>
              <Object set="layerableText"><Sprite name="cover" layer="Front"/></Object>
              <Button name="buy" like="button"/>
              <Canvas name="group"><Sprite name="held"/></Canvas>
            </CashView>
            """
        );

        var view = library.Make<CashView>("Sets", stage.Root);

        Assert.Equal(["back", "buy", "face", "canvas group"], view.LayerableElements!.Names);
        Assert.Equal(["amount", "cover", "label"], view.LayerableText!.Names);
        Assert.Equal(["buy", "face", "label"], view.LayerableButton!.Names);

        var cover = view.Object.GetBelow<Sprite>().Single(sprite => sprite.Object.Name == "cover");
        Assert.Equal((1, 1), (cover.Layer, cover.Order));
        Assert.Equal((0, 1), (view.Amount.Layer, view.Amount.Order));
    }

    [Fact]
    public void Records_hold_values_lists_other_records_and_their_view()
    {
        library.Add(
            "CashViewData.xml",
            """
            <CashViewData title="Cash" mood="Wild" moods="Calm, Wild">
              <first id="one" factor="1.5" of="CashView"/>
              <rule id="two"/>
              <rule><StrictCashRule id="three" limit="4"/></rule>
              <CashView><Label field="amount" plain="5" size="10 10"/></CashView>
            </CashViewData>
            """
        );

        var data = library.Find<CashViewData>("CashViewData")!;

        Assert.Equal(("Cash", Mood.Wild, "CashViewData", true), (data.Title, data.Mood, data.name, data.IsLoaded));
        Assert.Equal([Mood.Calm, Mood.Wild], data.Moods);
        Assert.Equal((1.5, typeof(CashView)), (data.First!.factor, data.First.of));
        Assert.Equal(4, Assert.IsType<StrictCashRule>(data.Rules[1]).limit);
        Assert.Equal("5", data.View.Make<CashView>(stage.Root).Amount.Text);
        Assert.Same(data, library.Find<CashViewData>("CashViewData"));

        var copy = data.Clone<CashViewData>();
        copy.Rules[0].factor = 9;
        copy.Rules.RemoveAt(1);
        Assert.Equal((1, 2), (data.Rules[0].factor, data.Rules.Count));
    }

    [Fact]
    public void Records_that_refer_to_each_other_and_looks_that_multiply_give_an_error()
    {
        library.Add("One.xml", """<CashViewData viewRef="Plain" other="Two"/>""");
        library.Add("Two.xml", """<CashViewData viewRef="Plain" other="One"/>""");
        library.Add("Plain.xml", "<Object/>");

        Assert.Null(library.Find<CashViewData>("One")!.Other!.Other);
        Assert.Contains("One.asset isn't loaded. It refers to itself in a circle", Assert.Single(log), StringComparison.Ordinal);

        var looks = Enumerable
            .Range(0, 30)
            .Select(i => $"<Object name='n{i}'>{string.Concat(Enumerable.Repeat($"<Object like='n{i + 1}'/>", 9))}</Object>");
        library.Add("Many.xml", $"<looks>{string.Concat(looks)}<Object name='n30'/></looks>");
        library.Add("Huge.xml", "<Object like='n0'/>");
        Assert.Null(library.Find<ObjectTemplate>("Huge"));
        Assert.Contains("looks contain each other too often", log[1], StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("Store/Offers", "icon", "store")]
    [InlineData("Cards", "icon", "shared")]
    [InlineData("Cards", "Store/icon", "store")]
    public void A_look_holds_for_its_folder_and_below(string folder, string like, string expected)
    {
        library.Add("Interface/Looks.xml", """<looks><Label name="icon" plain="shared"/></looks>""");
        library.Add("Store/Looks.xml", """<looks><Label name="icon" plain="store"/><Label name="price"/></looks>""");
        library.Add($"{folder}/Tile.xml", $"""<Label like="{like}" size="10 10"/>""");
        library.Add("Cards/Other.xml", """<Object><Object name="price"/></Object>""");

        Assert.Equal(expected, library.Find<ObjectTemplate>("Tile")!.Make<Label>(stage.Root).Text);
        Assert.NotNull(library.Find<ObjectTemplate>("Other"));
        Assert.Empty(log);
    }

    [Fact]
    public void An_event_replaces_files_and_says_only_what_differs()
    {
        library.Add(
            "Data/Cash.xml",
            """<records><CashRule name="Rule" id="a"/><CashViewData title="Cash" mood="Wild" viewRef="Plain"/></records>"""
        );
        library.Add("Data/Plain.xml", """<CashView steps="3"><Label field="amount" plain="5" size="10 10"/></CashView>""");
        library.Add("Assets/AssetBundles/fair/event/Data/Plain.xml", """<CashView like="Plain" steps="4"/>""");

        var data = library.Find<CashViewData>("Cash/CashViewData")!;
        var view = data.View.Make<CashView>(stage.Root);

        Assert.Equal((4, "5"), (view.Steps, view.Amount.Text));
        Assert.Empty(log);
    }

    [Fact]
    public void Conditions_follow_the_window_and_leave_alone_what_code_has_changed()
    {
        library.Add(
            "Wide.xml",
            """
            <CashView>
              <Label field="amount" plain="5" size="10 10" font="20"/>
              <when wider="0.6" scale="0.9" amount.font="30"/>
            </CashView>
            """
        );
        var screen = stage.Get<Screen>();
        screen.Resize(720, 1440);

        var view = library.Make<CashView>("Wide", screen.Canvas);
        view.Amount.Text = "changed";
        Assert.Equal((1, 20), (view.Transform.LocalScale.X, view.Amount.FontSize));

        screen.Resize(720, 960);
        Assert.Equal((0.9f, 30, "changed"), (view.Transform.LocalScale.X, view.Amount.FontSize, view.Amount.Text));
    }

    [Fact]
    public void A_button_takes_the_clips_of_another_look()
    {
        library.Add(
            "More.xml",
            """
            <looks>
              <Button name="jumpy" like="green"><clip name="Pressed" while="Pressed" content.move="0 20"/></Button>
              <Object name="odd"><Object name="hat"/><clip name="a" hat.turn="3"/></Object>
            </looks>
            """
        );
        library.Add("Data.xml", """<CashViewData viewRef="Plain" buttonLook="jumpy" oddLook="odd"/>""");
        library.Add("Plain.xml", """<Button like="green"/>""");
        var data = library.Find<CashViewData>("Data")!;
        var button = data.View.Make(stage.Root);
        var animator = button.Get<Animator>()!;
        animator.SetBool("Pressed", true);

        animator.Controller = data.ButtonLook!;
        Assert.Equal(20, button.Find("content")!.Transform.LocalPosition.Y);

        animator.Controller = data.OddLook!;
        Assert.Equal(20, button.Find("content")!.Transform.LocalPosition.Y);
        Assert.Contains("The look \"odd\" doesn't fit", Assert.Single(log), StringComparison.Ordinal);
    }

    [Fact]
    public void A_clone_has_its_own_inline_records_and_shares_those_that_it_only_names()
    {
        library.Add("Other.xml", "<CashViewData><Object/></CashViewData>");
        library.Add("Lesson.xml", "<CashViewData other='Other'><step count='3'/><Object/></CashViewData>");
        var lesson = library.Find<CashViewData>("Lesson")!;

        var clone = lesson.Clone<CashViewData>();
        clone.Steps[0].count++;

        Assert.Equal((3, 4), (lesson.Steps[0].count, clone.Steps[0].count));
        Assert.Same(lesson.Other, clone.Other);
    }

    [Theory]
    [InlineData("<Button like='green' label.plain='own'><Label name='label' plain='added'/></Button>", "own, added")]
    [InlineData("<Object><Label name='a' plain='sample'/><Label like='a' text='id'/></Object>", "sample, translated")]
    [InlineData("<Object><Label name='a' text='id'/><Label like='a' plain='sample'/></Object>", "translated, sample")]
    [InlineData(
        "<Object><Object name='a'><Object><Label name='b'/></Object></Object>"
            + "<Object like='a' b.plain='own' c.plain='new'><Label name='b' plain='added'/><Label name='c'/></Object></Object>",
        ", own, added, new"
    )]
    public void An_override_replaces_the_text_of_the_looks_own_label(string xml, string texts)
    {
        library.Texts = _ => "translated";
        library.Add("View.xml", xml);

        var labels = library.Find<ObjectTemplate>("View")!.Make(stage.Root).GetBelow<Label>();

        Assert.Equal(texts, string.Join(", ", labels.Select(label => label.Text)));
    }

    // The problem is named with its line and what to write instead, and the view isn't made.
    [Theory]
    [InlineData("<CashVew/>", "(1): There is no component or record class \"CashVew\". Did you mean \"CashView\"?")]
    [InlineData("<CashVewData><Object/></CashVewData>", "(1): There is no component or record class \"CashVewData\".")]
    [InlineData("<Label text='a' plain='b'/>", "(1): Write either text or plain, not both.")]
    [InlineData("<Object><Lable plain='a'/></Object>", "(1): There is no component class \"Lable\". Did you mean \"Label\"?")]
    [InlineData(
        "<CashView>\n<Label field='amuont' size='1 1'/></CashView>",
        "(2): No class above has a field \"amuont\". Did you mean \"amount\"?"
    )]
    [InlineData("<CashView/>", "(1): The field \"amount\" (Label) of CashView is empty.")]
    [InlineData("<Label colour='green'/>", "(1): colour=\"green\" can't be read. Write a colour")]
    [InlineData("<Object size='3'/>", "(1): size=\"3\" can't be read. Write width and height")]
    [InlineData("<Sprite art='nowhere'/>", "(1): art=\"nowhere\" can't be read. There is no Picture")]
    [InlineData("<CashView amount='nowhere'/>", "(1): amount=\"nowhere\" can't be read.")]
    [InlineData("<Skeleton art='nowhere'/>", "(1): art=\"nowhere\" can't be read. There is no Picture")]
    [InlineData("<Label like='smal'/>", "(1): There is no look, name or file \"smal\". Did you mean \"small\"?")]
    [InlineData("<Sprite like='small'/>", "(1): <Sprite> can't be like \"small\", which is a <Label>.")]
    [InlineData("<Object><Object name='a' like='b'/>\n<Object name='b' like='a'/></Object>", "leads in a circle")]
    [InlineData("<Sprite><Object/></Sprite>", "A Sprite contains no objects.")]
    [InlineData("<Label><icons/></Label>", "(1): A Picture is written as its name: icons=\"…\".")]
    [InlineData("<Dropdown><caption/></Dropdown>", "(1): <caption> is an object: write <Label field=\"caption\"/>.")]
    [InlineData("<Sprite layer='Back'/>", "(1): layer=\"Back\" can't be read. There is no sorting layer \"Back\".")]
    [InlineData("<Object><clip name='a' calls='0: Boom'/></Object>", "No class above has an [Authored] method \"Boom\".")]
    [InlineData("<Object><clip name='a' loop='yes'/></Object>", "(1): loop=\"yes\" can't be read. Write true or false.")]
    [InlineData("<Object><clip name='a' active='0: true, 1: false'/></Object>", "(1): An object that is switched off")]
    [InlineData("<Object><Object name='green'/></Object>", "(1): \"green\" is a look in _Global/Looks.xml. Choose another name.")]
    [InlineData("<Label text='nowhere'/>", "(1): There is no text \"nowhere\".")]
    [InlineData("<Object>\n<Object></Label></Object>", "(2): This isn't well-formed XML")]
    [InlineData("<!DOCTYPE a [<!ENTITY b SYSTEM 'file:///etc/passwd'>]><Object/>", "(1): This isn't well-formed XML")]
    public void A_faulty_file_gives_one_error_and_no_view(string xml, string expected)
    {
        library.Texts = id => id is "a" ? "known" : null;
        library.Add("Faulty.xml", xml);

        Assert.Null(library.Find<ObjectTemplate>("Faulty"));
        Assert.Null(library.Find<ObjectTemplate>("Faulty"));
        Assert.Contains(expected, Assert.Single(log), StringComparison.Ordinal);
        Assert.StartsWith("_Global/Faulty.xml(", log[0], StringComparison.Ordinal);
    }

    /// <summary>A friend's older copy gets the newest views from the server.</summary>
    [Fact]
    public void A_field_that_only_a_newer_version_knows_is_left_out()
    {
        library.Add("Newer.xml", "<Label sise='3' plain='a'/>");

        Assert.Equal("a", library.Find<ObjectTemplate>("Newer")!.Make(stage.Root).Get<Label>()!.Text);
        Assert.Contains("(1): Label has no field \"sise\".", Assert.Single(log), StringComparison.Ordinal);

        library.Add("NewerData.xml", "<CashViewData sise='3'><Object/></CashViewData>");
        Assert.NotNull(library.Find<CashViewData>("NewerData"));
    }
}
