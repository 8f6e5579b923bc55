using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>A reward that flies from its source to its counter. These views are pooled.</summary>
public abstract class RewardAnimationView : ViewTemplate
{
    [Authored]
    private Ease easing = Ease.EaseInElastic;

    [Authored]
    private float seconds = 1;

    /// <summary>How much it is, or the number in the bar would jump for no reason that the player can see.</summary>
    [Authored]
    private Label? sum;

    private Transform? origin;
    private IAudioController? audioController;
    private string collectSound = "";
    private string hitsWalletSound = "";

    /// <summary>Raised once with the flight's id when the flight is over, whether or not the reward arrived.</summary>
    public event Action<string>? onFinishedEvent;

    /// <summary>Raised once with the flight's id when the reward arrives, so that its amount can be shown.</summary>
    public event Action<string>? onTargetReachedEvent;

    public string SequenceId { get; private set; } = "";

    /// <summary>The currency of the reward.</summary>
    public string TypeId { get; private set; } = "";

    protected IAnimatedRewardTarget? target { get; private set; }

    /// <summary>If true, the view moves with its source, for example in a scrolling list.</summary>
    protected bool followOrigin { get; set; }

    public virtual void Initialize(
        string id,
        string typeId,
        Transform origin,
        IAnimatedRewardTarget target,
        IAudioController audioController
    )
    {
        (SequenceId, TypeId, this.origin, this.target, this.audioController) = (id, typeId, origin, target, audioController);
        var sounds = audioController.audioDataBase as VantorAudioDataBase;
        collectSound = sounds?.GetCurrencyCollectAudioClipId(typeId) ?? "";
        hitsWalletSound = sounds?.GetCurrencyHitsWalletId(typeId) ?? "";
    }

    public void ShowSum(double amount) => sum?.Text = $"+{NumberFormatter.FormatDouble(amount)}";

    public abstract void StartSequence(float delay);

    public virtual void StopSequence() => Tween.CancelAll(Object);

    public virtual void PauseSequence(bool pause)
    {
        var tweens = Tweens.Of(Stage);
        foreach (var part in Object.GetBelow<Component>(includeInactive: true).Select(component => component.Object).Distinct())
        {
            if (pause)
                tweens.PauseAll(part);
            else
                tweens.ResumeAll(part);
        }
    }

    public override void Cleanup()
    {
        StopSequence();
        (SequenceId, TypeId, origin, target) = ("", "", null, null);
        (onFinishedEvent, onTargetReachedEvent) = (null, null);
    }

    /// <summary>Flies one part to the target. Returns false if there is no target.</summary>
    protected bool TryFly(SceneObject part, float delay, Action onArrived)
    {
        if (target?.TryGetTarget() is not { Object.IsAlive: true } place)
            return false;

        Tween.On(part).Wait(delay).Move(place, seconds, easing).Call(onArrived);
        return true;
    }

    protected virtual void HandleOnFinishedSuccess()
    {
        HandleOnTargetReached();
        HandleOnFinished();
    }

    protected virtual void HandleOnFinishedFail() => HandleOnFinished();

    protected virtual void HandleOnFinished()
    {
        StopSequence();
        var finished = onFinishedEvent;
        var id = SequenceId;
        onFinishedEvent = null;
        finished?.Invoke(id);
        Cleanup();
    }

    protected virtual void HandleOnTargetReached()
    {
        PlayHitWalletSound();
        if (onTargetReachedEvent is not { } reached)
            return;

        onTargetReachedEvent = null;
        reached(SequenceId);
        target?.NotifyTargetReached();
    }

    protected void PlayCollectSound() => Play(collectSound);

    protected void PlayHitWalletSound() => Play(hitsWalletSound);

    protected override void OnUpdate()
    {
        if (followOrigin && this.origin is { Object.IsAlive: true } origin)
            Transform.Position = origin.Position;
    }

    private void Play(string sound)
    {
        if (sound.Length > 0)
            audioController?.PlaySFXSound(sound);
    }
}

/// <summary>The flight of one currency's rewards.</summary>
[ListedViewData]
[Authored]
public class RewardAnimationViewData : ViewDataTemplate
{
    /// <summary>The currency's id.</summary>
    [Authored("currency")]
    public string id { get; private set; } = "";

    /// <summary>How many views are made in advance, so that the first rewards don't cause a stutter.</summary>
    [Authored]
    public int ready { get; private set; }
}
