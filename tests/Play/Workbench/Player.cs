using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Plays the game as a player does: taps what he sees, types, waits, and looks. Whatever doesn't come true within
/// <see cref="Patience"/>, and every error that the game reports, ends the play.
/// </summary>
public sealed class Player : IDisposable
{
    private static readonly DateTime StartTime = new(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly string play;
    private readonly IPlayWindow window;
    private readonly string? shots;
    private readonly List<string> errors = [];
    private readonly List<string> expectedErrors = [];
    private int shotNumber;
    private double secondsShown;

    /// <param name="shots">Folder for the pictures that the play takes; null takes none.</param>
    public Player(string play, IPlayWindow? window = null, string? shots = null)
    {
        this.play = play;
        this.window = window ?? new NoWindow();
        this.shots = shots;
        Stage = new Stage(StartTime);
        Stage.Logged += CollectError;
    }

    public Stage Stage { get; }

    /// <summary>How often a play does what only shows its faults when it is done often.</summary>
    public int Times { get; set; } = 4;

    /// <summary>Seconds of game time that something may take to happen.</summary>
    public float Patience { get; set; } = 5;

    private Input Input => Stage.Front.Get<Input>();

    private Screen Screen => Stage.Front.Get<Screen>();

    public void Run(Action<Player> steps)
    {
        try
        {
            steps(this);
            Wait(0.1f); // the last act may have consequences
        }
        catch (Exception exception)
        {
            var picture = Capture(Path.Combine(shots ?? Path.Combine(AppContext.BaseDirectory, "failed"), $"{play}-failed.png"));
            throw new PlayFailedException($"{play}: {exception.Message}{Environment.NewLine}What the player saw: {picture}");
        }
    }

    /// <summary>Taps the middle of the object with this name, or with this end of its path: "okay", "Shop/okay".</summary>
    /// <param name="beside">Off the middle, in the object's own units.</param>
    public void Tap(string name, Vector2 beside = default)
    {
        var point = WaitUntilTappable(name, beside);
        Input.Press(point);
        Frame();
        Frame();
        Input.Release(point);
        Frame();
    }

    /// <summary>Keeps a finger on something for some seconds.</summary>
    /// <param name="look">Done before letting go.</param>
    public void Hold(string name, float seconds, Action? look = null)
    {
        var point = WaitUntilTappable(name, default);
        Input.Press(point);
        Wait(seconds);
        look?.Invoke();
        Input.Release(point);
        Frame();
    }

    /// <summary>Presses one thing, moves to another place, and lets go there.</summary>
    /// <param name="by">In layout units.</param>
    public void Drag(string name, Vector2 by)
    {
        const int Frames = 12;
        var start = WaitUntilTappable(name, default);
        var way = by / Screen.UnitsPerWorldUnit * (Screen.Size.Y / (2 * Screen.Camera.OrthographicSize));
        Input.Press(start);
        for (var i = 1; i <= Frames; i++)
        {
            Frame();
            Input.Move(start + way * i / Frames);
        }

        Frame();
        Input.Release(start + way);
        Frame();
    }

    public void Type(string text)
    {
        foreach (var character in text)
        {
            Input.Type(character.ToString());
            Frame();
        }
    }

    public void Press(Key key)
    {
        Input.KeyDown(key);
        Frame();
        Input.KeyUp(key);
        Frame();
    }

    /// <summary>Looks on for some seconds.</summary>
    public void Wait(float seconds)
    {
        for (var end = secondsShown + seconds; secondsShown < end; )
            Frame();
    }

    /// <summary>Lets much time pass at once; nobody looks meanwhile.</summary>
    public void LetPass(TimeSpan time)
    {
        const double StepSeconds = 0.25;
        for (var left = time.TotalSeconds; left > 0; left -= StepSeconds)
            Stage.Step(Math.Min(left, StepSeconds), isShown: false);
        CheckErrors();
    }

    public void WaitUntil(Func<bool> holds, string what)
    {
        if (!TryWaitUntil(holds))
            throw new PlayFailedException($"After {Patience} s there is still no {what}.");
    }

    /// <summary>Waits until this text, or a text that contains it, is on the screen.</summary>
    public void See(string text)
    {
        if (!TryWaitUntil(() => Texts().Any(shown => shown.Contains(text, StringComparison.Ordinal))))
            throw new PlayFailedException($"\"{text}\" doesn't appear. The screen says: {Quote(Texts())}.");
    }

    /// <summary>Waits until no text on the screen contains this one.</summary>
    public void SeeNo(string text)
    {
        if (!TryWaitUntil(() => !Texts().Any(shown => shown.Contains(text, StringComparison.Ordinal))))
            throw new PlayFailedException($"\"{text}\" stays on the screen.");
    }

    /// <summary>Looks at one pixel: that of an object's middle, or beside it.</summary>
    public void SeeColour(Colour colour, string name, Vector2 beside = default)
    {
        var point = ScreenPoint(Find(name), beside);
        using var picture = Screen.Capture();
        var seen = picture.GetPixel((int)point.X, picture.Height - 1 - (int)point.Y);
        if (seen.ToString() != colour.ToString())
            throw new PlayFailedException($"At \"{name}\" the screen is {seen}, not {colour}.");
    }

    /// <summary>The object with this name or end of path that the player can see; it fails when there is none.</summary>
    public SceneObject Find(string name)
    {
        SceneObject? found = null;
        if (!TryWaitUntil(() => (found = Named(name).FirstOrDefault()) is not null))
            throw new PlayFailedException($"There is no \"{name}\" on the screen. What can be tapped: {Quote(Tappable())}.");

        return found!;
    }

    /// <summary>The game will report an error that contains this text; it ends the play no more.</summary>
    public void ExpectError(string text) => expectedErrors.Add(text);

    /// <summary>Keeps a picture of the screen, when the run was asked for pictures.</summary>
    public void Shot(string name)
    {
        if (shots is not null)
            Capture(Path.Combine(shots, $"{play}-{++shotNumber:00}-{name}.png"));
    }

    public void Dispose()
    {
        Stage.Dispose();
        window.Dispose();
    }

    private static string Quote(IEnumerable<string> names) =>
        names.Distinct().Order(StringComparer.Ordinal).ToArray() is { Length: > 0 } some
            ? string.Join(", ", some.Select(name => $"\"{name}\""))
            : "nothing";

    private void Frame()
    {
        window.RunFrame(Stage);
        secondsShown += Stage.Front.Clock.UnscaledDelta;
        CheckErrors();
    }

    private bool TryWaitUntil(Func<bool> holds)
    {
        for (var end = secondsShown + Patience; secondsShown < end; Frame())
        {
            if (holds())
                return true;
        }

        return holds();
    }

    /// <summary>Waits until a tap on the object would reach it, and says where that is on the screen.</summary>
    private Vector2 WaitUntilTappable(string name, Vector2 beside)
    {
        SceneObject? reached = null;
        if (TryWaitUntil(() => (reached = Named(name).FirstOrDefault(candidate => IsHit(candidate, beside))) is not null))
            return ScreenPoint(reached!, beside);

        var above = Input.Hit(ScreenPoint(Find(name), beside))?.Object.Path ?? "nothing that takes taps";
        throw new PlayFailedException($"\"{name}\" can't be tapped: there is {above} in its place.");
    }

    private Vector2 ScreenPoint(SceneObject target, Vector2 beside = default)
    {
        var point = target.Transform.ToWorld(new Vector3(target.Transform.Rect.Centre + beside, 0));
        return Screen.Camera.ToScreen(new Vector2(point.X, point.Y));
    }

    private bool IsHit(SceneObject target, Vector2 beside = default)
    {
        if (Input.Hit(ScreenPoint(target, beside)) is not { } hit)
            return false;

        return hit.Object == target
            || hit.Object.IsBelow(target)
            || PressHandlerOf(hit.Object) is { } receiver && receiver == PressHandlerOf(target);
    }

    private static Component? PressHandlerOf(SceneObject place) => place.GetAbove<IPressHandler>() as Component;

    private IEnumerable<SceneObject> Named(string name) =>
        ActiveObjects(Stage.Front.Root)
            .Where(found => found.Name == name || found.Path.EndsWith("/" + name, StringComparison.Ordinal));

    private static IEnumerable<SceneObject> ActiveObjects(SceneObject from)
    {
        if (!from.IsActive)
            yield break;

        yield return from;
        foreach (var child in from.Children)
        {
            foreach (var found in ActiveObjects(child))
                yield return found;
        }
    }

    private IEnumerable<string> Tappable() =>
        Stage
            .Front.Root.GetBelow<IPressHandler>()
            .OfType<Component>()
            .Where(handler => IsHit(handler.Object))
            .Select(handler => handler.Object.Name);

    private IEnumerable<string> Texts() => Stage.Front.Root.GetBelow<Label>().Where(IsOnScreen).Select(label => label.Text);

    private bool IsOnScreen(Label label)
    {
        if (!label.IsRunning || label.IsCulled || label.Alpha <= 0 || label.Text.Length == 0)
            return false;

        var camera = Screen.Camera;
        var corner = camera.ToWorld(Vector2.Zero);
        return label.Bounds.Overlaps(new Rect(corner, camera.ToWorld(camera.PixelSize) - corner));
    }

    private string Capture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var picture = Screen.Capture();
        File.WriteAllBytes(path, picture.ToPng());
        return path;
    }

    private void CollectError(LogEntry entry)
    {
        if (entry.Level is not (LogLevel.Error or LogLevel.Assert or LogLevel.Exception))
            return;
        if (expectedErrors.Exists(text => entry.Text.Contains(text, StringComparison.Ordinal)))
            return;

        errors.Add($"{entry.Text}{(entry.About is null ? "" : $" ({entry.About})")}");
    }

    private void CheckErrors()
    {
        if (errors.Count == 0)
            return;

        var all = string.Join(Environment.NewLine, errors);
        errors.Clear();
        throw new PlayFailedException($"The game reported an error: {all}");
    }

    private sealed class NoWindow : IPlayWindow
    {
        public void RunFrame(Stage stage)
        {
            stage.Get<AppState>().SetPaused(stage.Front != stage);
            stage.Front.Step(1 / 60.0);
        }

        public void Dispose() { }
    }
}
