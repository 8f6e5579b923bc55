using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Pointers and keys: <c>stage.Get&lt;Input&gt;()</c>. The window and tests report what happens with the methods at the
/// end; it is handed out at the start of the next frame, in the order in which it came.
/// </summary>
public sealed class Input
{
    private readonly Stage stage = Stage.Current;
    private readonly List<InputReport> reports = [];
    private readonly List<InputReport> handling = [];
    private readonly Dictionary<int, PointerPress> presses = [];
    private readonly HashSet<Key> held = [];
    private readonly HashSet<Key> wentDown = [];
    private readonly HashSet<Key> wentUp = [];
    private readonly PointerRest rest;
    private int writers;

    public Input()
    {
        rest = new(this);
        stage.Stepping += HandOut;
        var app = stage.Get<AppState>();
        app.PauseChanged += isPaused => LetGo(isPaused);
        app.FocusChanged += hasFocus => LetGo(!hasFocus);
    }

    /// <summary>
    /// Text that was typed, as the keyboard layout and input method make it; only between <see cref="StartTyping"/> and
    /// <see cref="StopTyping"/>.
    /// </summary>
    public event Action<string>? TextEntered;

    /// <summary>
    /// Asked before a press is handed out, with its place on the screen. This is the time to take away what the next press ends,
    /// so that the press reaches what lies beneath. If one of them answers false, the press clicks nothing, but may still drag.
    /// </summary>
    public event Func<Vector2, bool>? Pressing;

    public event Action? WheelTurned;

    /// <summary>Pixels that a pressed pointer must move before it drags.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>When off, a second finger does nothing while the first is down.</summary>
    public bool MultiTouch { get; set; } = true;

    /// <summary>The first pointer, in pixels of the game's area from its lower left corner.</summary>
    public Vector2 PointerPosition { get; private set; }

    public bool PointerWentDown { get; private set; }

    public bool PointerIsDown => presses.ContainsKey(0);

    public bool PointerWentUp { get; private set; }

    /// <summary>How many fingers are down.</summary>
    public int PointerCount => presses.Count;

    /// <summary>Whether keys make text, too.</summary>
    public bool IsTyping => writers > 0;

    /// <summary>In this frame.</summary>
    public bool WentDown(Key key) => wentDown.Contains(key);

    public bool IsDown(Key key) => held.Contains(key);

    public bool WentUp(Key key) => wentUp.Contains(key);

    /// <summary>To be called when the player begins to write in a field. A device without a keyboard then shows one.</summary>
    public void StartTyping() => writers++;

    /// <summary>Once for each <see cref="StartTyping"/>: a quick click begins in the next field before the last one has ended.</summary>
    public void StopTyping() => writers--;

    /// <summary>
    /// The topmost graphic that takes a click here. Beside the game, in a wide window, that is only what stands over the sides or
    /// covers them.
    /// </summary>
    /// <param name="below">Looks only at what this one covers.</param>
    public Graphic? Hit(Vector2 screen, Graphic? below = null)
    {
        var camera = stage.Get<Screen>().Camera;
        var (point, isBesideGame) = (camera.ToWorld(screen), IsBesideGame(screen));
        stage.DrawOrder.Refresh(stage.Root);
        var graphics = stage.DrawOrder.Graphics;
        var top = below is null ? graphics.Count : graphics.IndexOf(below);
        for (var i = top - 1; i >= 0; i--)
        {
            var graphic = graphics[i];
            if (!graphic.TakesTaps || graphic.IsCulled || !camera.Sees(graphic))
                continue;
            if (isBesideGame && graphic.Crop is null && FillsScreen(graphic, camera))
                return graphic is Sprite { CoversSides: true } ? graphic : null; // either way it hides what is behind it
            if ((!isBesideGame || graphic.Crop.IsOverSides()) && IsInside(graphic.Crop, point) && graphic.IsHit(point))
                return graphic;
        }

        return null;
    }

    public void Press(Vector2 screen, int pointer = 0) => reports.Add(new InputReport(InputKind.Press, pointer, screen));

    public void Move(Vector2 screen, int pointer = 0)
    {
        // A fast mouse reports many places in a frame, of which only the last counts.
        var report = new InputReport(InputKind.Move, pointer, screen);
        if (reports.Count > 0 && reports[^1].Kind is InputKind.Move && reports[^1].Pointer == pointer)
            reports[^1] = report;
        else
            reports.Add(report);
    }

    /// <summary>The mouse has left the window.</summary>
    public void Leave() => reports.Add(new InputReport(InputKind.Leave));

    public void Release(Vector2 screen, int pointer = 0) => reports.Add(new InputReport(InputKind.Release, pointer, screen));

    /// <summary>The system takes the pointer away, for a gesture of its own: whatever was pressed isn't clicked.</summary>
    public void Cancel(Vector2 screen, int pointer = 0) => reports.Add(new InputReport(InputKind.Cancel, pointer, screen));

    public void Wheel(Vector2 screen, Vector2 steps) =>
        reports.Add(new InputReport(InputKind.Wheel, 0, screen) { Steps = steps });

    public void KeyDown(Key key) => reports.Add(new InputReport(InputKind.KeyDown) { Key = key });

    public void KeyUp(Key key) => reports.Add(new InputReport(InputKind.KeyUp) { Key = key });

    public void Type(string text) => reports.Add(new InputReport(InputKind.Text) { Text = text });

    private bool IsBesideGame(Vector2 screen) => screen != Vector2.Clamp(screen, Vector2.Zero, stage.Get<Screen>().Size);

    private static bool FillsScreen(Graphic graphic, Camera camera) =>
        graphic.IsHit(camera.ToWorld(Vector2.One)) && graphic.IsHit(camera.ToWorld(camera.PixelSize - Vector2.One));

    private static bool IsInside(Crop? crop, Vector2 point)
    {
        for (; crop is not null; crop = crop.Outer)
        {
            if (crop is not OverSides && !crop.Transform.Contains(point))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Whoever lets go while the game is minimised, covered or behind another window isn't heard here. A press may stand in the same
    /// frame's reports, so this waits behind it.
    /// </summary>
    private void LetGo(bool isAway)
    {
        if (isAway)
            reports.Add(new InputReport(InputKind.LetGo));
    }

    private void HandOut()
    {
        PointerWentDown = PointerWentUp = false;
        wentDown.Clear();
        wentUp.Clear();
        rest.Update(stage.Clock.UnscaledDelta);
        if (reports.Count == 0)
            return;

        handling.AddRange(reports); // what a handler reports waits for the next frame
        reports.Clear();
        foreach (var report in handling)
        {
            try
            {
                HandOut(report);
            }
            catch (Exception exception)
            {
                Log.Exception($"{report.Kind} wasn't handled to its end", exception);
            }
        }

        handling.Clear();
    }

    private void HandOut(in InputReport report)
    {
        switch (report.Kind)
        {
            case InputKind.KeyDown:
                if (held.Add(report.Key))
                    wentDown.Add(report.Key);
                rest.End();
                break;
            case InputKind.KeyUp:
                if (held.Remove(report.Key))
                    wentUp.Add(report.Key);
                break;
            case InputKind.Text:
                if (IsTyping)
                    TextEntered?.Invoke(report.Text);
                break;
            case InputKind.Leave:
                rest.Leave();
                break;
            case InputKind.LetGo:
                held.Clear();
                var pressed = presses.Values.ToArray();
                presses.Clear();
                Array.ForEach(pressed, press => press.Cancel());
                break;
            default:
                HandOutPointer(report);
                break;
        }
    }

    private void HandOutPointer(in InputReport report)
    {
        if (report.Pointer == 0)
            PointerPosition = report.Position;
        var press = presses.GetValueOrDefault(report.Pointer);
        if (report.Kind is InputKind.Press or InputKind.Wheel)
            rest.End();
        else if (report.Kind is InputKind.Move && press is null)
            rest.Move(report.Position);

        switch (report.Kind)
        {
            case InputKind.Press when press is not null || MultiTouch || presses.Count == 0:
                press?.Cancel(); // the release of the last press was never reported
                BeginPress(report);
                break;
            case InputKind.Move:
                press?.Move(report.Position);
                break;
            case InputKind.Release when press is not null:
                ForgetPress(report.Pointer);
                press.End(report.Position);
                break;
            case InputKind.Cancel when press is not null:
                ForgetPress(report.Pointer);
                press.Cancel();
                break;
            case InputKind.Wheel:
                TurnWheel(report);
                break;
        }
    }

    private void BeginPress(in InputReport report)
    {
        presses.Remove(report.Pointer);
        PointerWentDown |= report.Pointer == 0;
        var isWanted = IsWanted(report.Position); // asked first, because what lies there may change
        var press = presses[report.Pointer] = new PointerPress(this, stage.Get<Screen>().Camera, report);
        press.Begin(isWanted);
    }

    private void ForgetPress(int pointer)
    {
        presses.Remove(pointer);
        PointerWentUp |= pointer == 0;
    }

    /// <summary>Asks all of them, because each may have something to take away.</summary>
    private bool IsWanted(Vector2 position)
    {
        var isWanted = true;
        foreach (var ask in Delegate.EnumerateInvocationList(Pressing))
            isWanted &= ask(position);
        return isWanted;
    }

    /// <summary>Over a bar, and beside the game in a wide window, the wheel scrolls what stands in the middle.</summary>
    private void TurnWheel(in InputReport report)
    {
        WheelTurned?.Invoke();
        var position = WheelHandlerAt(report.Position) is null ? stage.Get<Screen>().Size / 2 : report.Position;
        if (WheelHandlerAt(position) is not { } handler)
            return;

        var pointer = new PointerEvent
        {
            Position = position,
            PressPosition = position,
            WorldPosition = stage.Get<Screen>().Camera.ToWorld(position),
        };
        handler.OnWheel(pointer, report.Steps);
    }

    private IWheelHandler? WheelHandlerAt(Vector2 position) => Hit(position)?.Object.GetAbove<IWheelHandler>();
}
