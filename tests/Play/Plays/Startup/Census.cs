using System.Reflection;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Counts what a running game holds, by kind, so that two moments can be compared.</summary>
internal sealed class Census
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly SortedDictionary<string, int> counts = new(StringComparer.Ordinal);

    public Census(Loader game)
    {
        var screens = game.Screens;
        CountObjects(game.Stage.Root);
        CountByClass("view", screens.viewManager.TryGetAll<IView, IViewData>());
        CountByClass("layerable", ((LayerManager)screens.layerManager).Layerables);
        CountByClass("updated", ((VantorGlobalUpdateManager)screens.globalUpdateManager).Members);
        CountByClass("timer", ((VantorTimerService)screens.timerService).Listeners);
        foreach (var service in PropertiesOf(screens).Concat(PropertiesOf(game.Services)).Append(game).Distinct())
            CountSubscribers(service);

        // Static events keep their subscribers in a service of the stage.
        var ofStage = (Dictionary<Type, object>)typeof(Stage).GetField("services", OwnFields)!.GetValue(game.Stage)!;
        foreach (var service in ofStage.Values.Append(game.Stage))
            CountSubscribers(service);
    }

    public IEnumerable<string> ChangesSince(Census before) =>
        from kind in counts.Keys.Union(before.counts.Keys)
        let then = before.counts.GetValueOrDefault(kind)
        let now = counts.GetValueOrDefault(kind)
        where then != now
        select $"{kind}: {then} before, {now} now";

    private static IEnumerable<object> PropertiesOf(object services) =>
        services.GetType().GetProperties().Select(property => property.GetValue(services)).OfType<object>();

    private void Count(string kind, int count = 1) => counts[kind] = counts.GetValueOrDefault(kind) + count;

    private void CountObjects(SceneObject parent)
    {
        foreach (var child in parent.Children)
        {
            Count($"object {child.Name}");
            CountObjects(child);
        }
    }

    private void CountByClass(string kind, IEnumerable<object> held)
    {
        foreach (var one in held)
            Count($"{kind} {one.GetType().Name}");
    }

    private void CountSubscribers(object service)
    {
        for (var type = service.GetType(); type is not null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(OwnFields))
            {
                if (field.GetValue(service) is Delegate subscribers)
                    Count($"subscriber of {type.Name}.{field.Name}", subscribers.GetInvocationList().Length);
            }
        }
    }
}
