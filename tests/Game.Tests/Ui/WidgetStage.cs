using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A screen of 720 x 1280, where a layout unit is a pixel, with authored widgets and a finger on them.</summary>
internal class WidgetStage : IDisposable
{
    private int made;

    public WidgetStage()
    {
        Stage.Logged += entry => Log.Add(entry.Text);
        GameAssets.Register(Library);
        Library.Classes.Add(typeof(AdaptiveTransformBase).Assembly); // the spare parts
        Library.Classes.Add(typeof(HideableRow));
        Updates = new SceneObject("updates").Add<VantorGlobalUpdateManager>();
    }

    public Stage Stage { get; } = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public VantorGlobalUpdateManager Updates { get; }

    /// <summary>Seconds of one.</summary>
    public double Frame { get; set; } = 1 / 60.0;

    public List<string> Log { get; } = [];

    public Input Input => Stage.Get<Input>();

    protected AssetLibrary Library => Stage.Get<AssetLibrary>();

    public T Make<T>(string xml)
        where T : Component
    {
        Library.Add($"View{++made}.xml", xml);
        return Library.Make<T>($"View{made}", Stage.Get<Screen>().Canvas);
    }

    public T Find<T>(string xml)
        where T : class
    {
        Library.Add($"Record{++made}.xml", xml);
        return Library.Find<T>($"Record{made}")!;
    }

    public void Wait(double seconds)
    {
        for (var left = seconds; left > Frame / 2; left -= Frame)
            Stage.Step(Frame);
    }

    /// <summary>Places are in layout units from the middle.</summary>
    public void Press(float x, float y) => Act(point => Input.Press(point), x, y);

    public void Move(float x, float y) => Act(point => Input.Move(point), x, y);

    public void Release(float x, float y) => Act(point => Input.Release(point), x, y);

    public void Tap(float x, float y, Action? whileDown = null)
    {
        Press(x, y);
        whileDown?.Invoke();
        Release(x, y);
    }

    public void Dispose() => Stage.Dispose();

    private void Act(Action<Vector2> report, float x, float y)
    {
        report(Stage.Get<Screen>().Size / 2 + new Vector2(x, y));
        Stage.Step(Frame);
    }
}
