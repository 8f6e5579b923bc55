using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Tessaro.Engine;

/// <summary>
/// A running game: its objects, its clock and the order of a frame. Everything on it happens on the thread
/// that made it; other threads hand over their results with <see cref="Post"/>.
/// </summary>
public sealed class Stage : IDisposable
{
    /// <summary>After a long pause the game goes on instead of catching up with each missed fixed step.</summary>
    private const int MostFixedSteps = 10;

    [ThreadStatic]
    private static Stage? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly Dictionary<Type, object> services = [];
    private readonly Dictionary<Type, string> refused = [];
    private readonly DateTime? started;
    private readonly Stage? outer = current;
    private double untilFixedStep;
    private bool isRaisingLogged;
    private Stage? cover;

    /// <param name="startTime">
    /// The date at which a stepped run begins: its time is this plus what was stepped, the same in each run.
    /// Null takes the device's real time.
    /// </param>
    public Stage(DateTime? startTime = null)
    {
        started = startTime;
        Clock = new Clock(startTime);
        current = this;
        Sequences = new SequenceRunner(Clock);
        Root = new SceneObject(this, "Stage");
        if (startTime is { } start)
            Set(new Random(start.GetHashCode())); // a stepped run rolls the same dice every time
    }

    /// <summary>The stage of this thread.</summary>
    public static Stage Current =>
        current
        ?? throw new InvalidOperationException("This thread runs no stage: make one, or hand the work over with Stage.Post.");

    public static Stage? CurrentOrNone => current;

    /// <summary>Everything that this stage's own thread writes to the log.</summary>
    public event Action<LogEntry>? Logged;

    /// <summary>A frame begins and the clock has moved on: for services that keep time without an object.</summary>
    public event Action? Stepping;

    /// <summary>Draws the finished frame. Set by the host that shows the stage. Without it the stage isn't drawn.</summary>
    public event Action? Draw;

    public Clock Clock { get; }

    /// <summary>The object that contains all others.</summary>
    public SceneObject Root { get; }

    /// <summary>
    /// Whether nobody has touched the window for a while. Looping clips then finish their round and stand still, unless they loop
    /// "always". Without a window it stays false, so that a stepped run is the same every time.
    /// </summary>
    public bool IsCalm { get; set; }

    public bool Disposed { get; private set; }

    /// <summary>The stage that the player sees: the newest cover, else this one. Hosts step and show it.</summary>
    public Stage Front => cover is { Disposed: false } ? cover.Front : this;

    internal SequenceRunner Sequences { get; }

    internal CallbackLists Callbacks { get; } = new();

    internal DrawOrder DrawOrder { get; } = new();

    /// <summary>
    /// The one <typeparamref name="T"/> of this stage, made at the first call: for what would else be static
    /// and leak from one run into the next.
    /// </summary>
    public T Get<T>()
        where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var service))
            return (T)service;
        if (refused.TryGetValue(typeof(T), out var reason))
            throw new InvalidOperationException($"The stage makes no {typeof(T).Name}. {reason}");

        var before = current;
        current = this; // objects that the service makes belong to this stage
        try
        {
            var made = new T();
            services[typeof(T)] = made;
            return made;
        }
        catch (TargetInvocationException wrapper) // this is how "new T()" fails, and its message says nothing
        {
            ExceptionDispatchInfo.Throw(wrapper.InnerException!);
            throw;
        }
        finally
        {
            current = before;
        }
    }

    /// <summary>Replaces the stage's one <typeparamref name="T"/>, for instance with a test's own.</summary>
    public void Set<T>(T service)
        where T : class => services[typeof(T)] = service;

    /// <summary>For a class whose one instance lives elsewhere: <see cref="Get{T}"/> throws instead of making a second.</summary>
    public void Refuse(Type type, string reason) => refused[type] = reason;

    /// <summary>Runs the callback on the stage's thread at the start of the next frame. Any thread may call it.</summary>
    public void Post(Action callback) => posted.Enqueue(callback);

    /// <summary>
    /// Puts a stage of its own before everything, for instance for an advertisement. Until it is disposed it gets the
    /// frames, and here time stands still, as behind another app on a phone. It tells what happened by this stage's
    /// <see cref="Post"/>.
    /// </summary>
    public Stage OpenCover()
    {
        cover = new Stage(started is null ? null : Clock.UtcNow);
        cover.Logged += RaiseLogged;
        cover.Set(Get<PictureDecoder>()); // else what only the cover shows would stay in memory after it
        cover.Get<Screen>().ResizeLike(Get<Screen>());
        cover.Get<SoundPlayer>().Output = Get<SoundPlayer>().Output?.OpenAnother();
        current = this; // the caller goes on with this stage
        return cover;
    }

    /// <summary>One frame.</summary>
    /// <param name="isShown">False when time passes faster than anybody could watch: nothing is drawn.</param>
    public void Step(double seconds, bool isShown = true)
    {
        current = this;
        Clock.Advance(seconds);

        RunPosted();
        RaiseGuarded(Stepping, static listener => listener(), this);
        Callbacks.RunStarts();
        RunFixedSteps();
        Callbacks.Update.Run();
        Sequences.Resume();
        Callbacks.LateUpdate.Run();
        if (isShown)
            Draw?.Invoke();
        Sequences.ResumeAtEndOfFrame();
    }

    public void Dispose()
    {
        if (Disposed)
            return;

        cover?.Dispose();
        Root.Destroy();
        Sequences.ReleaseEnded();
        Disposed = true;
        foreach (var service in services.Values.Reverse().OfType<IDisposable>())
            Guard(service.Dispose, service); // later ones use earlier ones
        if (current == this)
            current = outer is { Disposed: false } ? outer : null;
    }

    internal void MakeCurrent() => current = this;

    /// <summary>Runs a callback. What it throws is logged, and the frame goes on.</summary>
    internal static void Guard(Action callback, object about) => Guard(static run => run(), callback, about);

    /// <summary>The same for frequent calls: a static callback with an argument needs no new object for each call.</summary>
    internal static void Guard<T>(Action<T> callback, T argument, object about)
    {
        try
        {
            callback(argument);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, about);
        }
    }

    /// <summary>Raises an event whose listeners know nothing of each other: one that fails doesn't keep it from the next.</summary>
    internal static void RaiseGuarded<T>(T? listeners, Action<T> call, object about)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(call, listener, about);
    }

    internal void RaiseLogged(LogEntry entry)
    {
        if (isRaisingLogged)
            return; // a subscriber that logs would be called again without end

        isRaisingLogged = true;
        try
        {
            Logged?.Invoke(entry);
        }
        catch (Exception exception)
        {
            Log.Exception("An entry of the log can't be handled", exception); // the code that logs did nothing wrong
        }
        finally
        {
            isRaisingLogged = false;
        }
    }

    private void RunPosted()
    {
        // What a callback posts waits for the next frame, so that a frame always ends.
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var callback); count--)
            Guard(callback, this);
    }

    private void RunFixedSteps()
    {
        untilFixedStep += Clock.Delta;
        for (var step = 0; untilFixedStep >= Clock.FixedDelta; step++)
        {
            if (step == MostFixedSteps)
            {
                untilFixedStep = 0;
                return;
            }

            untilFixedStep -= Clock.FixedDelta;
            Callbacks.FixedUpdate.Run();
        }
    }
}
