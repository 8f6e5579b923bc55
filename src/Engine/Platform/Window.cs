using System.Diagnostics;
using System.Numerics;
using System.Threading;
using System.Threading.Tasks;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The game's window: feeds a stage with time and input and shows it, until the player closes it.</summary>
public sealed unsafe partial class Window(string title) : IDisposable
{
    /// <summary>In milliseconds.</summary>
    private const int LongestWait = 1000;

    /// <summary>After a long pause the game goes on from where it was.</summary>
    private const double LongestStep = 1 / 3.0;

    private static readonly SKColor Surround = new(0x1E, 0x12, 0x30);

    private readonly Stopwatch sinceLastStep = new();
    private readonly FramePace pace = new();
    private WindowCanvas? canvas;
    private WindowShape? shape;
    private WindowInput? input;
    private StagePainter? painter;
    private ResizeWatch? resizes;
    private Stage? shown;
    private AppState? app;
    private Vector2 size;
    private bool isFitted;
    private double secondsPerFrame = 1 / 60.0;
    private bool isHidden;
    private bool isCovered;
    private bool isAnswerDue;
    private volatile bool isClosed;
    private TaskCompletionSource? comingToFront;

    /// <summary>A frame is on the screen. Tells how long it took, without the wait for the next one.</summary>
    public event Action<TimeSpan>? Drawn;

    static Window() => NativeHeap.ReturnLargeBlocks();

    public string Title { get; } = title;

    /// <summary>A PNG file. Windows shows the program's own icon instead, which has a picture for each size.</summary>
    public byte[]? Icon { get; init; }

    /// <summary>Whether OpenGL draws, or the processor. Null takes OpenGL where it has a graphics card.</summary>
    public bool? UsesOpenGl { get; init; }

    /// <summary>Where it opens, and later where it stands. Null, or a place that is no longer on a screen, lets it choose.</summary>
    public WindowPlace? Place
    {
        get => shape?.Place ?? field;
        init;
    }

    /// <summary>
    /// Steps the stage at the screen's pace. Returns when the window was closed, <see cref="Close"/> called, or the
    /// game quit by its <see cref="AppState"/>, which also hears of pause and focus.
    /// </summary>
    public void Run(Stage stage)
    {
        stage.Get<AppState>().SetFocus(false); // a window may open behind others; if it gets the focus, the system says so
        while (RunFrame(stage)) { }
    }

    /// <summary>One frame, for a caller with a loop of its own: waits for the screen, hands over the input, steps and shows the stage.</summary>
    /// <returns>Whether the window is still open.</returns>
    public bool RunFrame(Stage stage)
    {
        canvas ??= Open();
        var front = stage.Front;
        if (front != shown)
            Attach(front);

        app = stage.Get<AppState>();
        HandleEvents();
        if (isClosed)
            app.Quit();
        if (app.HasQuit)
            return false;

        ComeToFront();
        app.SetPaused(isHidden || front != stage);
        front.Get<AppState>().SetPaused(isHidden);
        if (isHidden)
        {
            if (!stage.Get<Notifications>().ShowDue(stage))
                SDL_FlashWindow(canvas.Window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

            WaitForEvent(LongestWait);
            sinceLastStep.Restart();
            return true;
        }

        StepShown();
        WaitForNextFrame();
        return !app.HasQuit;
    }

    /// <summary>As the player does. Any thread may call it.</summary>
    public void Close() => isClosed = true;

    /// <summary>Shows the window above all others, also if it was minimised. Any thread may call it.</summary>
    /// <returns>Ends when the window has done so, and never if it is closed before.</returns>
    public Task BringToFront()
    {
        var coming = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        comingToFront = coming;
        return coming.Task;
    }

    /// <summary>Draws all of the window once more, whether it has changed or not.</summary>
    public void Redraw()
    {
        if (canvas is null || shown is null || isCovered)
            return;

        canvas.Forget();
        Draw();
    }

    public void Dispose()
    {
        if (shown is not null)
            shown.Draw -= Draw;
        painter?.Dispose();
        if (canvas is null)
            return;

        resizes?.Dispose();
        canvas.Dispose();
        canvas = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private void ComeToFront()
    {
        if (Interlocked.Exchange(ref comingToFront, null) is not { } coming)
            return;

        if ((SDL_GetWindowFlags(canvas!.Window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(canvas.Window);
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8); // Windows lets only the program in front bring up a window
        SDL_RaiseWindow(canvas.Window);
        coming.SetResult();
    }

    private WindowCanvas Open()
    {
        GarbageWatch.Start();
        DisplayErrors.Survive();
        SDL_SetAppMetadata(Title, null, null);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8); // the click that brings the window to the front also counts
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8); // fingers are heard of as fingers
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8); // with it, X11 reports a click twice, at times so late that it counts as two
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"{Title} needs a screen and found none: {SDL_GetError()}");

        var place = WindowShape.Choose(Place);
        var opened = OpenOpenGl(place.Width, place.Height) ?? ProcessorCanvas.Open(Title, place.Width, place.Height);
        DressUp(opened.Window, place);
        resizes = new ResizeWatch(() =>
        {
            canvas?.Forget();
            StepShown();
        });
        return opened;
    }

    private WindowCanvas? OpenOpenGl(int width, int height)
    {
        var opened = (UsesOpenGl ?? !GraphicsCard.IsMissing) ? OpenGlCanvas.Open(Title, width, height) : null;
        if (opened is not null && UsesOpenGl is null && GraphicsCard.IsSubstitute(opened.Renderer))
        {
            opened.Dispose();
            opened = null;
        }

        Log.Info(opened is null ? "The processor draws" : $"OpenGL draws: {opened.Renderer}");
        return opened;
    }

    private void DressUp(SDL_Window* window, WindowPlace place)
    {
        shape = new WindowShape(window, place);
        MeasureFrame(window);
        if (Icon is not null && !OperatingSystem.IsWindows())
            WindowIcon.Show(window, Icon);
    }

    private void MeasureFrame(SDL_Window* window)
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        secondsPerFrame = mode != null && mode->refresh_rate > 0 ? 1 / mode->refresh_rate : 1 / 60.0;
    }

    private void Attach(Stage stage)
    {
        if (shown is not null)
            shown.Draw -= Draw;
        painter?.Dispose();

        shown = stage;
        stage.Get<PictureDecoder>().IsOn = true;
        painter = new StagePainter(stage, stage.Get<PictureDecoder>());
        input = new WindowInput(stage.Get<Input>(), stage.Get<Screen>());
        isFitted = false;
        stage.Draw += Draw;
    }

    private void StepShown()
    {
        if (shown is null)
            return;

        FitArea();
        input!.FindSwallowedPress(canvas!.Window, app!.HasFocus);
        ShowKeyboard();
        var seconds = sinceLastStep.Elapsed.TotalSeconds;
        sinceLastStep.Restart();
        var wasResting = pace.IsResting;
        var isDrawn = pace.BeginFrame(seconds, app.HasFocus && !isCovered, showsCover: app.IsPaused);
        var hasGaps = pace.IsPause && GarbageWatch.ReportsGaps();
        if (hasGaps || (pace.IsResting && !wasResting))
            GarbageWatch.CloseGaps();
        shown.IsCalm = pace.IsCalm;
        shown.Step(Math.Min(seconds, LongestStep), isDrawn);
        if (!isDrawn)
            return;

        var took = sinceLastStep.Elapsed;
        pace.NoteDrawn(took.TotalSeconds);
        Drawn?.Invoke(took);
    }

    /// <summary>
    /// Sleeps until the screen shows its next picture, or longer in a calm or resting window. A click is answered at once.
    /// </summary>
    private void WaitForNextFrame()
    {
        isAnswerDue = false;
        while (!isAnswerDue && MillisecondsToNextFrame() is > 0 and var left)
            WaitForEvent(left);
    }

    /// <summary>
    /// Not every driver waits for the screen, and none does for a covered window. Where one does, it takes a little longer than
    /// this, so that nobody waits twice.
    /// </summary>
    private int MillisecondsToNextFrame()
    {
        var step = Math.Max(pace.LeastStep, 0.95 * secondsPerFrame);
        return (int)Math.Round(1000 * (step - sinceLastStep.Elapsed.TotalSeconds));
    }

    private void FitArea()
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(canvas!.Window, &width, &height);
        if ((isFitted && size == new Vector2(width, height)) || width <= 0 || height <= 0)
            return;

        (isFitted, size) = (true, new Vector2(width, height));
        input!.Density = SDL_GetWindowPixelDensity(canvas.Window);
        shown!.MakeCurrent();
        shown.Get<Screen>().Resize(width, height, 96 * SDL_GetWindowDisplayScale(canvas.Window));
    }

    private void ShowKeyboard()
    {
        var isWanted = shown!.Get<Input>().IsTyping;
        if (isWanted == SDL_TextInputActive(canvas!.Window))
            return;

        if (isWanted)
            SDL_StartTextInput(canvas.Window);
        else
            SDL_StopTextInput(canvas.Window);
    }

    private void Draw()
    {
        if (isCovered)
            return;

        try
        {
            DrawFrame();
        }
        catch (Exception exception) when (canvas is OpenGlCanvas)
        {
            // An exception in the log would end the player's game.
            Log.Error($"The graphics card gives up, from here on the processor draws: {exception.Message}");
            var place = Place!;
            canvas.Dispose();
            canvas = ProcessorCanvas.Open(Title, place.Width, place.Height);
            DressUp(canvas.Window, place);
            DrawFrame();
        }
    }

    private void DrawFrame()
    {
        var (window, area) = (SKRect.Create(size.X, size.Y), shown!.Get<Screen>().Area);
        do
        {
            var frame = canvas!.Begin((int)size.X, (int)size.Y);
            frame.Clear(Surround);
            painter!.Draw(frame, canvas.Context, window, area);
        } while (shown.Get<PictureDecoder>().WantsSecondTry);

        canvas.Show();
    }
}
