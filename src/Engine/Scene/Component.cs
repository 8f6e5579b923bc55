using System.Collections;

namespace Tessaro.Engine;

/// <summary>
/// What an object does. Constructors only set defaults; everything else waits for the callbacks below.
/// The per-frame ones run while the component is enabled and its object active.
/// </summary>
public abstract class Component
{
    private SceneObject? sceneObject;
    private bool enabled = true;
    private bool begun;
    private bool running;
    private bool started;
    private bool isEnding;

    /// <summary>The object that this component belongs to; also after it was destroyed.</summary>
    public SceneObject Object => sceneObject ?? throw new InvalidOperationException($"{GetType().Name} isn't on an object yet.");

    public Transform Transform => Object.Transform;

    public Stage Stage => Object.Stage;

    public Clock Clock => Object.Stage.Clock;

    /// <summary>
    /// False once the component or its object was destroyed. Check this before using a component that was kept.
    /// </summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The component's own switch. See <see cref="IsRunning"/> for whether it really runs.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;

            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Enabled, alive, and on an object that is active in the tree.</summary>
    public bool IsRunning => running;

    /// <summary>
    /// Runs a sequence on this component: its first step at once, the others in later frames, until it ends, is
    /// stopped, or the object is deactivated or destroyed.
    /// </summary>
    /// <remarks>
    /// It may yield null (a frame), <see cref="Seconds"/>, <see cref="RealSeconds"/>, <see cref="EndOfFrame"/>,
    /// <see cref="Until"/>, another sequence or its handle, or an <see cref="IPending"/>.
    /// </remarks>
    public SequenceHandle Run(IEnumerator steps)
    {
        if (!IsAlive || !Object.IsActive)
        {
            Log.Error($"A sequence can't start on an object that is {(IsAlive ? "inactive" : "destroyed")}.", this);
            return SequenceHandle.Ended;
        }

        return Stage.Sequences.Start(this, steps);
    }

    /// <summary>
    /// Stops every sequence that was started on this component. Sequences that wait for one of them are never resumed.
    /// </summary>
    public void StopAll() => Stage.Sequences.StopAll(this);

    public override string ToString() => sceneObject is null ? GetType().Name : $"{GetType().Name} on {sceneObject.Path}";

    /// <summary>Once, inside the call that makes the component.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time the component begins to run.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first frame in which the component runs.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>After all updates and sequences of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>Zero or more times a frame, each for the same length of game time.</summary>
    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The size of the object's own rectangle changed.</summary>
    protected internal virtual void OnRectChanged() { }

    protected internal virtual void OnChildrenChanged() { }

    internal bool IsStarted => started;

    /// <summary>Sets what decides about what is drawn where. Components may be filled before they are on an object.</summary>
    internal void ChangeDrawOrder(ref int place, int value)
    {
        if (place == value)
            return;

        place = value;
        sceneObject?.Stage.DrawOrder.Invalidate();
    }

    internal void Attach(SceneObject owner)
    {
        Join(owner);
        Begin();
    }

    internal void Join(SceneObject owner) => sceneObject = owner;

    internal void Begin()
    {
        if (begun || !IsAlive)
            return;

        begun = true;
        Stage.Guard(OnCreated, this);
        RefreshRunning();
    }

    internal void RectChanged()
    {
        if (begun)
            Stage.Guard(OnRectChanged, this);
    }

    internal void RefreshRunning()
    {
        var shouldRun = begun && enabled && !isEnding && Object.IsActive;
        if (shouldRun == running)
            return;

        running = shouldRun;
        if (this is IInDrawOrder)
            Stage.DrawOrder.Invalidate();
        if (shouldRun)
        {
            Stage.Callbacks.Add(this);
            Stage.Guard(static component => component.OnEnabled(), this, this);
        }
        else
        {
            Stage.Callbacks.Remove(this);
            Stage.Guard(static component => component.OnDisabled(), this, this);
        }
    }

    internal void EnsureStarted()
    {
        if (started)
            return;

        started = true;
        OnStart();
    }

    internal void Kill()
    {
        if (isEnding)
            return;

        isEnding = true;
        RefreshRunning();
        Stage.Guard(OnDestroyed, this);
        Stage.Sequences.StopAll(this); // also those that its last callbacks have started
        IsAlive = false;
    }
}
