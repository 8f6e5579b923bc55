/*
 * Runs changes of position, rotation and alpha on the object this component sits on. Registering
 * stamps a tween with the clock and an id; in each update DetectDelay starts those whose delay has
 * passed, and then UpdateTween applies them. The progress lives in the tween's own flags, canStart
 * and ended. Ended tweens stay in the list, which is what lets MakeLoop run them again.
 */
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Moves, turns and fades its object. A change that starts ends the earlier ones of its kind, but not those that were
/// registered together with it.
/// </summary>
public sealed class TweenDriver : Component
{
    [Authored]
    public List<TweenPositionObject> positions = [];

    [Authored]
    public List<TweenRotationObject> rotations = [];

    [Authored]
    public List<TweenAlphaObject> alphas = [];

    [Authored]
    public bool loopArray;

    private readonly List<BaseTweenObject> _tweens = [];

    /// <summary>All that were ever registered, ended ones too.</summary>
    public IReadOnlyList<BaseTweenObject> tweens => _tweens;

    public void TweenPosition(TweenPositionObject tween) => Register(tween);

    public void TweenRotation(TweenRotationObject tween) => Register(tween);

    public void TweenAlpha(TweenAlphaObject tween) => Register(tween);

    public void AddTweens()
    {
        positions.ForEach(Register);
        rotations.ForEach(Register);
        alphas.ForEach(Register);
    }

    public void ClearTweensSameType(BaseTweenObject obj)
    {
        foreach (var tween in _tweens)
        {
            if (tween.tweenType == obj.tweenType && tween.id != obj.id)
                EndTween(tween);
        }
    }

    /// <summary>
    /// Leaves the object where the last Apply put it; the end value isn't set.
    /// </summary>
    public void EndTween(BaseTweenObject tween) => tween.ended = true;

    /// <summary>Starts what has waited long enough.</summary>
    public void DetectDelay() => _tweens.ForEach(StartWhenDue);

    /// <summary>Moves everything that has started to where it is now.</summary>
    public void UpdateTween()
    {
        _tweens.ForEach(Advance);
        // TrueForAll also holds for an empty list, but then MakeLoop has nothing to reset.
        if (loopArray && _tweens.TrueForAll(static tween => tween.ended))
            MakeLoop();
    }

    /// <summary>Starts all of them again, each after its own delay.</summary>
    public void MakeLoop()
    {
        foreach (var tween in _tweens)
        {
            // Clearing canStart makes StartWhenDue read the start value afresh, so the next round
            // begins from where the object stands then.
            tween.ended = tween.canStart = false;
            tween.startTime = Clock.Now;
        }
    }

    protected override void OnCreated() => AddTweens();

    protected override void OnUpdate()
    {
        DetectDelay();
        UpdateTween();
    }

    private void Register(BaseTweenObject tween)
    {
        tween.startTime = Clock.Now;
        tween.Init();
        _tweens.Add(tween);
    }

    private void StartWhenDue(BaseTweenObject tween)
    {
        // Exactly 0 isn't due yet, so even a tween without a delay waits until the clock has moved
        // on from its registration.
        if (tween.canStart || ElapsedOf(tween) <= 0)
            return;

        tween.TakeStartValue(Object);
        ClearTweensSameType(tween);
        tween.canStart = true;
    }

    private void Advance(BaseTweenObject tween)
    {
        if (!tween.canStart || tween.ended)
            return;

        var elapsed = ElapsedOf(tween);
        // With a total of 2, an elapsed 2 is still eased and 2.1 ends the tween. A total of 0 ends
        // it at once, and the null passed below then sets the end value without easing.
        tween.ended = tween.totalTime == 0 || elapsed > tween.totalTime;
        tween.Apply(Object, tween.ended ? null : elapsed);
    }

    /// <summary>
    /// Negative while the delay runs: registered at 10 with a delay of 2, it gives -1 at 11 and 0.5
    /// at 12.5.
    /// </summary>
    private float ElapsedOf(BaseTweenObject tween) => (float)(Clock.Now - tween.startTime) - tween.delay;
}

/// <summary>Fades what the object itself draws.</summary>
[Authored]
public sealed class TweenAlphaObject() : BaseTweenObject(TweenType.TweenAlpha)
{
    [Authored]
    public float tweenValue;

    public float startValue { get; set; }

    internal override void TakeStartValue(SceneObject target) => startValue = GraphicOf(target).Alpha;

    internal override void Apply(SceneObject target, float? elapsed) =>
        GraphicOf(target).Alpha = elapsed is { } time
            ? TweenEquations.ChangeFloat(time, startValue, tweenValue - startValue, totalTime, ease)
            : tweenValue;

    private static Graphic GraphicOf(SceneObject target) =>
        target.Get<Graphic>() ?? throw new InvalidOperationException($"{target.Path} draws nothing that could fade.");
}
