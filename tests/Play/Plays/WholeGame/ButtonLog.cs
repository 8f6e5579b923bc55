using System.Reflection;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Remembers which of the game's buttons were clicked, and whether anybody listened and anything was heard.</summary>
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
    private readonly Player player;

    public ButtonLog(Player player)
    {
        this.player = player;
        player.Tapping = Note;
    }

    /// <summary>The same for all copies of a button: its view's class and its own name.</summary>
    public static string NameOf(SceneObject button) =>
        (button.GetAbove<IView>() ?? (object?)button.GetAbove<CommercialView>())?.GetType().Name is var view
        && button.Get<IView>() is null
            ? $"{view}/{button.Name}"
            : $"{view}";

    /// <summary>Prints the buttons that were never reached or never heard, and fails if one is dead. The game must be closed.</summary>
    public void Report()
    {
        var all = AllButtons();
        var missed = all.Where(name => !tapped.Contains(name) && !IsTappedRenamed(name)).ToArray();
        Console.WriteLine($"Tapped {all.Count - missed.Length} of {all.Count} buttons.");
        Console.WriteLine($"Never reached: {List(missed)}");

        // The code names the only button of some views after what it does there.
        bool IsTappedRenamed(string name) =>
            name.EndsWith("/button", StringComparison.Ordinal)
            && tapped.Except(all).Any(other => other.StartsWith(name[..^"button".Length], StringComparison.Ordinal));

        Console.WriteLine($"Never heard: {List(tapped.Except(heard))}");
        if (tapped.Except(answered).Any())
            throw new PlayFailedException($"Nobody ever listens to {List(tapped.Except(answered))}.");
    }

    private Action? Note(SceneObject hit)
    {
        if (hit.GetAbove<IPressHandler>() is not TzoButton { isEnabled: true } button)
            return null;

        var name = NameOf(button.Object);
        tapped.Add(name);
        if (Listeners.Any(listeners => listeners.GetValue(button) is not null))
            answered.Add(name);

        // A commercial has a stage and sounds of its own.
        SoundPlayer[] players = [player.Stage.Get<SoundPlayer>(), player.Stage.Front.Get<SoundPlayer>()];
        var before = players.SelectMany(one => one.Playing).ToList();
        return () =>
        {
            if (players.SelectMany(one => one.Playing).Except(before).Any())
                heard.Add(name);
        };
    }

    private HashSet<string> AllButtons()
    {
        HashSet<string> all = [];
        foreach (var preview in ViewPreview.OfAllBundles(player, Repository.BuiltContent))
        {
            foreach (var view in preview.Views)
            {
                preview.Show(view);
                all.UnionWith(
                    player
                        .Stage.Root.GetBelow<TzoButton>(includeInactive: true)
                        .Where(one => one.Object is { IsActiveSelf: true } or not { Name: "xButton" }) // without a cross
                        .Select(one => NameOf(one.Object))
                );
            }
        }

        return all;
    }

    private static string List(IEnumerable<string> names) => string.Join(", ", names.Order(StringComparer.Ordinal));
}
