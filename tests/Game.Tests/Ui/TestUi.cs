using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>The managers that show views, on a stage of their own, with the plainest views that do.</summary>
internal sealed class TestUi : IDisposable
{
    public const int Dialog = 1;
    public const int Top = 2;

    public TestUi()
    {
        var library = Stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        foreach (
            var type in new[]
            {
                typeof(TestDialog),
                typeof(TestDialogData),
                typeof(SleepyDialog),
                typeof(TestTooltip),
                typeof(TestTooltipData),
            }
        )
            library.Classes.Add(type);
        Stage.Get<SortingLayers>().Set(["Game", "Dialogs", LayerManager.topLayer]);
        Stage.Logged += entry => Log.Add(entry.Text);

        Views.Load(Stage.Get<Screen>().Canvas, null);
        Layers.Load(null);
    }

    public Stage Stage { get; } = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public ViewManager Views { get; } = new();

    public LayerManager Layers { get; } = new();

    public List<string> Log { get; } = [];

    public InputBlockerViewData Blocker =>
        Get<InputBlockerViewData>("""<InputBlockerView size="100% 100%"><TapArea field="button"/></InputBlockerView>""");

    public DialogUnderlayViewData Underlay =>
        Get<DialogUnderlayViewData>(
            """<DialogUnderlayView size="100% 100%"><Sprite field="image" takesTaps="true"/></DialogUnderlayView>"""
        );

    /// <summary>View data with this view in it.</summary>
    public T Get<T>(string view, string attributes = "")
        where T : DataAsset
    {
        var library = Stage.Get<AssetLibrary>();
        library.Add($"{typeof(T).Name}.xml", $"<{typeof(T).Name} {attributes}>{view}</{typeof(T).Name}>");
        return library.Find<T>(typeof(T).Name)!;
    }

    /// <summary>A button of 300 by 100 on the canvas.</summary>
    public TzoButton AddButton(string attributes, float y)
    {
        var library = Stage.Get<AssetLibrary>();
        library.Add(
            "Button.xml",
            $"<Button size='300 100' at='0 {y}' {attributes}><clip name='Pressed' while='Pressed' alpha='1'/></Button>"
        );
        return library.Find<ObjectTemplate>("Button")!.Make(Stage.Get<Screen>().Canvas).Get<TzoButton>()!;
    }

    public void Run(float seconds)
    {
        const float Frame = 1 / 60f;
        for (var left = seconds; left > 0; left -= Frame)
            Stage.Step(Frame);
    }

    /// <summary>At a place of the canvas, in its units from the middle.</summary>
    public void Tap(float x, float y, Action? whileDown = null)
    {
        var camera = Stage.Get<Screen>().Camera;
        var point = camera.ToScreen(new System.Numerics.Vector2(x, y) / Screen.UnitsPerWorldUnit);
        var input = Stage.Get<Input>();
        input.Press(point);
        Run(0.01f);
        whileDown?.Invoke();
        input.Release(point);
        Run(0.01f);
    }

    public void Dispose() => Stage.Dispose();
}
