using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>The managers that show views, with the plainest views that do.</summary>
internal sealed class TestUi : WidgetStage
{
    public const int Dialog = 1;
    public const int Top = 2;

    public TestUi()
    {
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
            Library.Classes.Add(type);
        Stage.Get<SortingLayers>().Set(["Game", "Dialogs", LayerManager.topLayer]);
        Views.Load(Stage.Get<Screen>().Canvas, null);
        Layers.Load(null);
    }

    public ViewManager Views { get; } = new();

    public LayerManager Layers { get; } = new();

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
        Library.Add($"{typeof(T).Name}.xml", $"<{typeof(T).Name} {attributes}>{view}</{typeof(T).Name}>");
        return Library.Find<T>(typeof(T).Name)!;
    }

    /// <summary>A button of 300 by 100 on the canvas.</summary>
    public TzoButton AddButton(string attributes, float y) =>
        Make<TzoButton>(
            $"<Button size='300 100' at='0 {y}' {attributes}><clip name='Pressed' while='Pressed' alpha='1'/></Button>"
        );
}
