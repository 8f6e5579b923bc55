using System.Globalization;
using Tessaro.Engine;

namespace Tessaro.Core;

public enum TweenType
{
    TweenPosition = 0,
    TweenRotation = 1,
    TweenAlpha = 2,
}

/// <summary>One change of an object over time, which a <see cref="TweenDriver"/> carries out.</summary>
public abstract class BaseTweenObject(TweenType tweenType)
{
    [Authored]
    public float totalTime;

    [Authored]
    public float delay;

    [Authored]
    public Ease ease;

    public TweenType tweenType { get; set; } = tweenType;

    /// <summary>When it was registered, in seconds of game time.</summary>
    public double startTime { get; set; }

    public bool ended { get; set; }

    /// <summary>The delay has passed and the change is under way.</summary>
    public bool canStart { get; set; }

    /// <summary>The same for all that were registered in one frame: they run side by side.</summary>
    public string id { get; set; } = "";

    public void Init() => id = "tween" + Stage.Current.Clock.Now.ToString(CultureInfo.InvariantCulture);

    public void CopyTween(BaseTweenObject tween)
    {
        totalTime = tween.totalTime;
        delay = tween.delay;
        ease = tween.ease;
        tweenType = tween.tweenType;
    }

    /// <summary>Notes from where the object starts.</summary>
    internal abstract void TakeStartValue(SceneObject target);

    /// <param name="elapsed">Seconds since the start; null puts the object exactly where it shall end.</param>
    internal abstract void Apply(SceneObject target, float? elapsed);
}
