using System.Reflection;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Remembers which of the game's buttons were tapped, and whether anybody listened and anything was heard.</summary>
internal sealed class ButtonLog
{
    private static readonly FieldInfo[] Listeners =
    [
        .. new[] { nameof(TzoButton.onClick), nameof(TzoButton.onToggle) }.Select(name =>
            typeof(TzoButton).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!
        ),
    ];

    private readonly HashSet<string> tapped = [];
    private readonly HashSet<string> answered = [];
    private readonly HashSet<string> heard = [];

    /// <summary>The same for all copies of a button: its view's class and its own name.</summary>
    public static string NameOf(SceneObject button) =>
        (button.GetAbove<IView>() ?? (object?)button.GetAbove<CommercialView>())?.GetType().Name is var view
        && button.Get<IView>() is null
            ? $"{view}/{button.Name}"
            : $"{view}";

    public void Tap(Player player, SceneObject target)
    {
        if (target.Get<TzoButton>() is not { } button)
        {
            player.TapOver(target);
            return;
        }

        var name = NameOf(target);
        var sounds = player.Stage.Front.Get<SoundPlayer>();
        var before = sounds.Playing.ToList();
        tapped.Add(name);
        if (Listeners.Any(listeners => listeners.GetValue(button) is not null))
            answered.Add(name);

        player.TapOver(target);
        if (sounds.Playing.Except(before).Any())
            heard.Add(name);
    }

    /// <summary>Prints the buttons that were never reached or never heard, and fails if one is dead. The game must be closed.</summary>
    public void Report(Player player)
    {
        var all = AllButtons(player);
        Console.WriteLine($"Tapped {all.Intersect(tapped).Count()} of {all.Count} buttons.");
        Console.WriteLine($"Never reached: {List(all.Except(tapped))}");
        Console.WriteLine($"Never heard: {List(tapped.Except(heard))}");
        if (tapped.Except(answered).Any())
            throw new PlayFailedException($"Nobody ever listens to {List(tapped.Except(answered))}.");
    }

    private static HashSet<string> AllButtons(Player player)
    {
        HashSet<string> all = [];
        foreach (var preview in ViewPreview.OfAllBundles(player, Repository.BuiltContent))
        {
            foreach (var view in preview.Views)
            {
                preview.Show(view);
                all.UnionWith(player.Stage.Root.GetBelow<TzoButton>(includeInactive: true).Select(one => NameOf(one.Object)));
            }
        }

        return all;
    }

    private static string List(IEnumerable<string> names) => string.Join(", ", names.Order(StringComparer.Ordinal));
}
