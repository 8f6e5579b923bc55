using Tessaro.Engine;

namespace Vantor;

/// <summary>Where a screen of the start is drawn, among the others and among the views of the game.</summary>
public sealed record StartupDepth(string Layer, int Order)
{
    private const int BeyondAllViews = 1_000_000;

    /// <summary>Hides the game while it is built, but not an error that it shows meanwhile.</summary>
    public static readonly StartupDepth Title = new(LayerNames.Errors, -BeyondAllViews);

    /// <summary>Below the title, so that a restart shows its bar as soon as there is one.</summary>
    public static readonly StartupDepth Preloader = new(LayerNames.Errors, -BeyondAllViews - 1);

    public static readonly StartupDepth Dialog = new(LayerManager.topLayer, BeyondAllViews);
    public static readonly StartupDepth Error = new(LayerManager.topLayer, BeyondAllViews + 1);
    public static readonly StartupDepth LoadingScene = new(LayerManager.topLayer, BeyondAllViews + 2);
    public static readonly StartupDepth DebugView = new(LayerManager.topLayer, BeyondAllViews + 3);

    public void ApplyTo(Canvas canvas) => (canvas.Layer, canvas.Order) = (canvas.Stage.Get<SortingLayers>().Find(Layer), Order);
}
