using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Finds destroyed things that the managers of views, layers, updates and timers still hold.</summary>
internal static class LeftoverCheck
{
    public static void Run(Loader game)
    {
        var views = game.Resolve<IViewManager>().TryGetAll<IView, IViewData>();
        var layerables = ((LayerManager)game.Resolve<ILayerManager>()).Layerables;
        var updated = ((VantorGlobalUpdateManager)game.Resolve<IGlobalUpdateManager>()).Members;
        var timed = ((VantorTimerService)game.Services.timerService).Listeners;
        string[] leftovers =
        [
            .. Destroyed(views, "view manager"),
            .. Destroyed(layerables.Select(FirstOfDestroyedSet), "layer manager"),
            .. Destroyed(updated, "update manager"),
            .. Destroyed(timed, "timer service"),
        ];
        if (leftovers.Length > 0)
            throw new PlayFailedException(string.Join(Environment.NewLine, leftovers));
    }

    private static IEnumerable<string> Destroyed(IEnumerable<object?> held, string holder) =>
        held.OfType<Component>().Where(one => !one.IsAlive).Select(one => $"{one} is destroyed, but the {holder} still has it.");

    /// <returns>A graphic that names the set, or null while any of its graphics lives.</returns>
    private static Graphic? FirstOfDestroyedSet(ILayerable set) =>
        set.GetRenderers() is [var first, ..] all && !all.Any(graphic => graphic.IsAlive) ? first : null;
}
