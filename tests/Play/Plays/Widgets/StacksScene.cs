using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Three notes that lie across each other. Their files have no orders at all: every picture stands at 0, every label
/// at 1, and only the layer manager keeps them apart.
/// </summary>
internal sealed class StacksScene
{
    private const int Notes = 1;
    private const int Top = 2;

    private readonly LayerManager layers = new();
    private readonly List<NoteView> lowestFirst = [];
    private readonly Label said;
    private readonly ViewTemplate dark;
    private readonly List<(Graphic Graphic, int Layer, int Order)> liftedFrom = [];

    public StacksScene(Stage stage)
    {
        var library = stage.Get<AssetLibrary>();
        library.Classes.Add(typeof(ViewTemplate));
        library.Classes.Add(typeof(NoteView));
        stage.Get<SortingLayers>().Set(["Back", "Notes", LayerManager.topLayer]);
        layers.Load(null);

        library.Add(
            "Dark.xml",
            """<ViewTemplate size="100% 100%"><TapArea size="100% 100%"/><Sprite size="100% 100%" colour="#000000"/></ViewTemplate>"""
        );
        dark = library.Make<ViewTemplate>("Dark", stage.Get<Screen>().Canvas);
        dark.Object.IsActiveSelf = false;

        said = new SceneObject("said", stage.Get<Screen>().Canvas).Add<Label>();
        said.Transform.Offset = new(0, -450);
        (said.FontSize, said.Layer) = (30, Top);

        AddNote(
            library,
            "red",
            at: "-120 160",
            colour: "#E5533D",
            mark: "#A93A4A",
            pin: "-130 130",
            ("green", "120 100"),
            ("yellow", "-30 -110")
        );
        AddNote(
            library,
            "green",
            at: "120 160",
            colour: "#6CC84A",
            mark: "#3F9440",
            pin: "130 130",
            ("red", "-120 100"),
            ("yellow", "30 -110")
        );
        AddNote(
            library,
            "yellow",
            at: "0 -60",
            colour: "#FFC531",
            mark: "#D98A1E",
            pin: "0 -140",
            ("red", "-150 110"),
            ("green", "150 110")
        );
    }

    public static Colour Dark { get; } = Colour.Parse("#000000");

    public NoteView this[string name] => lowestFirst.Find(note => note.Object.Name == name)!;

    public void Darken()
    {
        dark.Object.IsActiveSelf = true;
        layers.Add(dark.layerableElements, Notes);
    }

    public void Lighten()
    {
        layers.Remove(dark.layerableElements);
        dark.Object.IsActiveSelf = false;
    }

    /// <summary>Lifts the note's button above everything, and leaves the note where it is.</summary>
    public void Lift(string name)
    {
        var button = this[name].layerableButton;
        liftedFrom.AddRange(button.GetRenderers().Select(graphic => (graphic, graphic.Layer, graphic.Order)));
        layers.Add(button, Top);
    }

    public void PutBack(string name)
    {
        layers.Remove(this[name].layerableButton);
        foreach (var (graphic, layer, order) in liftedFrom)
            (graphic.Layer, graphic.Order) = (layer, order);
        liftedFrom.Clear();
    }

    private void AddNote(
        AssetLibrary library,
        string name,
        string at,
        string colour,
        string mark,
        string pin,
        params (string Other, string At)[] marks
    )
    {
        library.Add(
            $"{name}.xml",
            $"""
            <NoteView name="{name}" size="420 420" at="{at}" layerableButton="down">
              {string.Concat(
                marks.Select(one =>
                    $"<Sprite name='over {one.Other}' set='layerableText' size='50 50' colour='{mark}' at='{one.At}'/>"
                )
            )}
              <Label plain="{name}" font="40" colour="#2B1A3F"/>
              <Sprite size="100% 100%" colour="{colour}"/>
              <Button field="down" name="down" size="130 80" at="{pin}">
                <Label plain="down" font="30" colour="#2B1A3F" at="0 -15"/>
                <Sprite size="100% 100%" colour="#FFF8EC"/>
              </Button>
            </NoteView>
            """
        );
        var note = library.Make<NoteView>(name, dark.Object.Parent!);
        note.Mark = Colour.Parse(mark);
        note.Down.Clicked += () => MoveDown(note);
        layers.Add(note.layerableElements, Notes);
        layers.Add(note.layerableText, Notes);
        lowestFirst.Add(note);
    }

    private void MoveDown(NoteView note)
    {
        said.Text = $"{note.Object.Name} goes down";
        var place = lowestFirst.IndexOf(note);
        if (place == 0)
            return;

        var below = lowestFirst[place - 1];
        layers.InsertBefore(note.layerableElements, below.layerableElements);
        layers.InsertAfter(note.layerableText, note.layerableElements);
        (lowestFirst[place - 1], lowestFirst[place]) = (note, below);
    }
}

/// <summary>A note with a button that a tutorial could lift out of it.</summary>
internal sealed class NoteView : ViewTemplate
{
    [Authored]
    private readonly LayerableComponentSet _layerableButton = null!;

    public ILayerable layerableButton => _layerableButton;

    [Authored]
    public Button Down { get; private set; } = null!;

    /// <summary>The colour of its marks where it crosses another note.</summary>
    public Colour Mark { get; set; }
}
