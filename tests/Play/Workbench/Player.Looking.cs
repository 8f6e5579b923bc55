using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

// What is on the screen.
public sealed partial class Player
{
    /// <summary>The narrowest, the usual and the widest window.</summary>
    public static IReadOnlyList<(int Width, int Height)> WindowShapes { get; } = [(720, 1560), (720, 1280), (960, 1280)];

    /// <summary>What players call a card. A play that asks for it outlives a new name.</summary>
    public string NameOf(string cardId) => Services.viewDataManager.OfCard(cardId).localizedShortName;

    public string NameOf(IBusiness scheme) => Services.viewDataManager.OfScheme(scheme.businessData.id).localizedName;

    /// <summary>Waits until a label on the screen contains this text.</summary>
    public void See(string text)
    {
        if (!TryWaitUntil(() => Sees(text)))
            throw new PlayFailedException($"\"{text}\" doesn't appear. The screen says: {Quote(Texts())}.");
    }

    /// <summary>Waits until no label on the screen contains this text.</summary>
    public void SeeNo(string text)
    {
        if (!TryWaitUntil(() => !Sees(text)))
            throw new PlayFailedException($"\"{text}\" stays on the screen.");
    }

    /// <summary>Whether a label on the screen contains this text right now.</summary>
    public bool Sees(string text) => Texts().Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>Waits until a view or component of this class is active.</summary>
    public T See<T>()
        where T : class
    {
        WaitUntil(Sees<T>, typeof(T).Name);
        return Stage.Front.Root.GetBelow<T>().First();
    }

    /// <summary>Waits until no view or component of this class is active.</summary>
    public void SeeNo<T>()
        where T : class
    {
        if (!TryWaitUntil(() => !Sees<T>()))
            throw new PlayFailedException($"{typeof(T).Name} stays on the screen.");
    }

    /// <summary>Whether a view or component of this class is active right now.</summary>
    public bool Sees<T>()
        where T : class => Stage.Front.Root.GetBelow<T>().Any();

    /// <summary>Checks the colour of one pixel: the object's middle, or an offset from it.</summary>
    public void SeeColour(Colour colour, string name, Vector2 beside = default)
    {
        var point = ScreenPoint(Find(name), beside);
        using var picture = Screen.Capture();
        var seen = picture.GetPixel((int)point.X, picture.Height - 1 - (int)point.Y);
        if (seen.ToString() != colour.ToString())
            throw new PlayFailedException($"At \"{name}\" the screen is {seen}, not {colour}.");
    }

    /// <summary>Waits for an active object with this name or end of path.</summary>
    public SceneObject Find(string name)
    {
        SceneObject? found = null;
        if (!TryWaitUntil(() => (found = Named(name).FirstOrDefault()) is not null))
            throw new PlayFailedException(
                $"There is no \"{name}\" on the screen. What can be clicked: {Quote(Tappables().Select(target => target.Name))}."
            );
        return found!;
    }

    /// <summary>
    /// Shows the view of this class in all three window shapes, with a screenshot of each, and fails if something sticks
    /// out of the window or a text doesn't fit its label.
    /// </summary>
    /// <param name="mayStickOut">Names of objects that are meant to reach beyond the window, such as rays of light.</param>
    public void CheckShapes<T>(params string[] mayStickOut)
        where T : Component => CheckShapes(See<T>().Object, mayStickOut);

    /// <inheritdoc cref="CheckShapes{T}"/>
    public void CheckShapes(SceneObject view, params string[] mayStickOut)
    {
        var before = Screen.WindowSize;
        foreach (var (width, height) in WindowShapes)
        {
            Resize(width, height);
            Wait(0.5f); // until an opening transition is over
            Shot($"{view.Name}-{width}x{height}");
            ShapeCheck.Run(view, mayStickOut);
        }

        Resize((int)before.X, (int)before.Y);
    }

    private static string Quote(IEnumerable<string> names) =>
        names.Distinct().Order(StringComparer.Ordinal).ToArray() is { Length: > 0 } some
            ? string.Join(", ", some.Select(name => $"\"{name}\""))
            : "nothing";

    private static IEnumerable<SceneObject> ActiveObjects(SceneObject from)
    {
        var open = new Stack<SceneObject>([from]);
        while (open.TryPop(out var next))
        {
            if (!next.IsActive)
                continue;

            yield return next;
            for (var i = next.Children.Count - 1; i >= 0; i--)
                open.Push(next.Children[i]);
        }
    }

    private IEnumerable<SceneObject> Named(string name) =>
        ActiveObjects(Stage.Front.Root)
            .Where(found => name.EndsWith(found.Name, StringComparison.Ordinal)) // spares building most paths
            .Where(found => found.Name == name || found.Path.EndsWith("/" + name, StringComparison.Ordinal));

    private IEnumerable<string> Texts() => Stage.Front.Root.GetBelow<Label>().Where(IsOnScreen).Select(label => label.Text);

    private static bool IsOnScreen(Label label) =>
        ShapeCheck.IsDrawn(label) && label.Text.Length > 0 && label.Bounds.Overlaps(RoomFor(label));

    /// <summary>Only what may stand over the sides of a wide window is seen there.</summary>
    private static Rect RoomFor(Label label) =>
        label.Object.GetAbove<OverSides>() is null ? ShapeCheck.WindowOf(label.Stage) : label.Stage.Get<Screen>().View;
}
