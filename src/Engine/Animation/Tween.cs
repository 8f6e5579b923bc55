using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Changes of one object over scaled time, one after the other: <c>Tween.On(icon).Scale(0.7f, 0.05f).Wait(0.1f).Scale(1, 0.1f,
/// Ease.EaseOutBack).Call(Arrived)</c>.
/// </summary>
/// <remarks>
/// It begins in the next frame. Once it is cancelled or its object is destroyed, it changes nothing more and runs no callback. A
/// sequence may yield it to wait for its end.
/// </remarks>
public sealed class Tween : IPending
{
    private readonly List<TweenStep> steps = [];
    private readonly int madeInFrame;
    private double time;
    private double lastStart;
    private double end;
    private bool joinNext;
    private bool cancelled;

    private Tween(SceneObject target)
    {
        Target = target;
        madeInFrame = target.Stage.Clock.Frame;
    }

    public SceneObject Target { get; }

    /// <summary>True when everything has run, never after a cancel.</summary>
    public bool IsDone { get; private set; }

    public bool IsPaused { get; set; }

    internal bool IsOver => IsDone || cancelled;

    public static Tween On(SceneObject target)
    {
        var tween = new Tween(target);
        Tweens.Of(target.Stage).Add(tween);
        return tween;
    }

    /// <summary>The next change begins together with the one before it.</summary>
    public Tween Join()
    {
        joinNext = true;
        return this;
    }

    public Tween Wait(float seconds) => Change(() => _ => { }, seconds);

    public Tween Call(Action callback) => Change(() => _ => callback(), 0);

    /// <param name="begin">Called when the change begins; what it returns receives the eased share, from 0 to 1.</param>
    /// <param name="loops">How often it runs.</param>
    /// <param name="pingPong">Whether every second run goes backwards.</param>
    public Tween Change(Func<Action<float>> begin, float seconds, Ease ease = Ease.Linear, int loops = 1, bool pingPong = false)
    {
        var start = joinNext ? lastStart : end;
        joinNext = false;
        lastStart = start;
        end = Math.Max(end, start + seconds * loops);
        steps.Add(new TweenStep(begin, start, seconds, ease, loops, pingPong));
        return this;
    }

    /// <summary>Takes any value from what it is when the change begins to another one.</summary>
    public Tween Value(
        Func<float> read,
        Action<float> write,
        float to,
        float seconds,
        Ease ease = Ease.Linear,
        int loops = 1,
        bool pingPong = false
    ) =>
        Change(
            () =>
            {
                var from = read();
                return share => write(from + (to - from) * share);
            },
            seconds,
            ease,
            loops,
            pingPong
        );

    /// <summary>To another object, even if that one moves meanwhile.</summary>
    public Tween Move(Transform to, float seconds, Ease ease = Ease.Linear) =>
        Change(
            () =>
            {
                var from = Target.Transform.Position;
                return share => Target.Transform.Position = Vector3.Lerp(from, to.Position, share);
            },
            seconds,
            ease
        );

    public Tween Scale(float to, float seconds, Ease ease = Ease.Linear, int loops = 1, bool pingPong = false) =>
        Scale(new Vector3(to), seconds, ease, loops, pingPong);

    public Tween Scale(Vector3 to, float seconds, Ease ease = Ease.Linear, int loops = 1, bool pingPong = false) =>
        Change(
            () =>
            {
                var from = Target.Transform.LocalScale;
                return share => Target.Transform.LocalScale = from + (to - from) * share;
            },
            seconds,
            ease,
            loops,
            pingPong
        );

    public Tween ScaleX(float to, float seconds, Ease ease = Ease.Linear, int loops = 1, bool pingPong = false) =>
        Value(
            () => Target.Transform.LocalScale.X,
            x => Target.Transform.LocalScale = Target.Transform.LocalScale with { X = x },
            to,
            seconds,
            ease,
            loops,
            pingPong
        );

    public Tween ScaleY(float to, float seconds, Ease ease = Ease.Linear, int loops = 1, bool pingPong = false) =>
        Value(
            () => Target.Transform.LocalScale.Y,
            y => Target.Transform.LocalScale = Target.Transform.LocalScale with { Y = y },
            to,
            seconds,
            ease,
            loops,
            pingPong
        );

    public void Cancel() => cancelled = true;

    /// <summary>Cancels every tween on the object.</summary>
    public static void CancelAll(SceneObject target) => Tweens.Of(target.Stage).CancelAll(target);

    internal void Advance(Clock clock)
    {
        if (!Target.IsAlive)
            cancelled = true;
        if (cancelled || IsPaused || clock.Frame == madeInFrame)
            return;

        time += clock.Delta;
        for (var i = 0; i < steps.Count && !cancelled; i++)
            steps[i].Advance(time);

        IsDone = !cancelled && time >= end;
    }
}

internal sealed class TweenStep(Func<Action<float>> begin, double start, float seconds, Ease ease, int loops, bool pingPong)
{
    private Action<float>? apply;
    private bool over;

    public void Advance(double time)
    {
        if (over || time < start)
            return;

        apply ??= begin();
        var runs = seconds > 0 ? (time - start) / seconds : loops;
        over = runs >= loops;
        apply(over ? LastShare : Share(runs));
    }

    /// <summary>The exact end value, which some curves miss slightly.</summary>
    private float LastShare => pingPong && loops % 2 == 0 ? 0 : 1;

    private float Share(double runs)
    {
        var run = (int)runs;
        var share = (float)(runs - run);
        if (pingPong && run % 2 == 1)
            share = 1 - share;

        return TweenEquations.ChangeFloat(share, 0, 1, 1, ease);
    }
}

/// <summary>Runs the tweens of a stage.</summary>
public sealed class Tweens : Component
{
    private readonly List<Tween> running = [];

    public static Tweens Of(Stage stage) => stage.Root.GetOrAdd<Tweens>();

    public int Count => running.Count;

    public void CancelAll(SceneObject target) => ForEach(target, tween => tween.Cancel());

    public void PauseAll(SceneObject target) => ForEach(target, tween => tween.IsPaused = true);

    public void ResumeAll(SceneObject target) => ForEach(target, tween => tween.IsPaused = false);

    internal void Add(Tween tween) => running.Add(tween);

    protected internal override void OnUpdate()
    {
        var count = running.Count; // those made by a callback begin in the next frame
        for (var i = 0; i < count; i++)
            Advance(running[i]);

        running.RemoveAll(tween => tween.IsOver);
    }

    private void Advance(Tween tween)
    {
        if (tween.IsOver)
            return;

        try
        {
            tween.Advance(Clock);
        }
        catch (Exception exception)
        {
            tween.Cancel();
            Log.Exception("A tween was cancelled", exception, tween.Target);
        }
    }

    private void ForEach(SceneObject target, Action<Tween> act)
    {
        foreach (var tween in running)
        {
            if (tween.Target == target)
                act(tween);
        }
    }
}
