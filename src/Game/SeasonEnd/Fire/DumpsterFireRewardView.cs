using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The burning dumpster with Helmo's legs in it. Three clicks put the fire out; then each brings up a reward.</summary>
public sealed partial class DumpsterFireRewardView : ViewTemplate
{
    private const int TAPS_PER_STATE = 3;
    private const float TAP_EFFECT_SCALE = 2;
    private const float HopTime = 0.75f;
    private const float SmokeTime = 0.5f;
    private const float BlinkPeriod = 2.7f;

    /// <summary>How much of their height the flames lose with each click, so that a player sees that it has counted.</summary>
    private const float LossPerTap = 0.3f;

    [Authored]
    private TzoButton button = null!;

    [Authored]
    private SceneObject fire = null!;

    [Authored]
    private Transform flames = null!;

    [Authored]
    private Animator dumpster = null!;

    [Authored]
    private Skeleton helmoLegs = null!;

    [Authored]
    private SceneObject ashes = null!;

    [Authored]
    private Skeleton helmoCharred = null!;

    [Authored]
    private Skeleton smoke = null!;

    [Authored]
    private Transform handContainer = null!;

    [Authored, Layer]
    private int elementsLayer;

    [Authored, Layer]
    private int textLayer;

    private ScreenServices services = null!;
    private Lifetime waitingForRewards = null!;
    private Lifetime waitingForTap = null!;
    private Lifetime burning = null!;
    private DumpsterState containerState;
    private int pressCount;
    private bool isTransitioningToSummary;

    private enum DumpsterState
    {
        Static,
        Tapping,
        Open,
    }

    /// <summary>The player has clicked past the last reward.</summary>
    public event Action? onRewardViewFinished;

    public void Init(DumpsterFireRewardViewData viewData, ScreenServices services)
    {
        this.services = services;
        lifetime.OnEnd(presentationQueue.Cleanup);
        lifetime.Layer(services.layerManager, this, elementsLayer, textLayer);
        remainingLabel.Text = viewData.localizedRemaining;
        button.onClick += () => HandlePress(PointerPlace(), isMeant: Stage.Get<QuickClicks>().Aim == button);

        (waitingForRewards, waitingForTap, burning) = (lifetime.Nested(), lifetime.Nested(), lifetime.Nested());
        waitingForRewards.ShowSpinner(services, darkenOpacity: 0);
    }

    public void StartRewardFlow(RewardResult[] rewardResults)
    {
        this.rewardResults = rewardResults;
        waitingForRewards.End();

        burning.PlayLooped(services, VantorAudioDataBase.DUMPSTERFIRE_LOOP);
        waitingForTap.AddHand(services, handContainer, textLayer);
    }

    public void HandleBackButtonPress() => HandlePress(Vector3.Zero, isMeant: true);

    /// <param name="isMeant">False for a row of clicks that has lit the fire and goes on here: the hand still has something to tell.</param>
    private void HandlePress(Vector3 place, bool isMeant)
    {
        if (!waitingForRewards.HasEnded || isTransitioningToSummary)
            return;

        if (containerState is DumpsterState.Open)
        {
            ShowNextReward();
            return;
        }

        if (isMeant)
            waitingForTap.End();
        Poke(place);
        containerState = ++pressCount < TAPS_PER_STATE ? DumpsterState.Tapping : DumpsterState.Open;
        flames.LocalScale = new Vector3(1, 1 - LossPerTap * pressCount, 1);
        if (containerState is DumpsterState.Open)
            PutOutFire();
    }

    private Vector3 PointerPlace()
    {
        var inWorld = Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition);
        return Transform.ToLocal(new Vector3(inWorld, 0)) with { Z = 0 };
    }

    private void Poke(Vector3 place)
    {
        Play(VantorAudioDataBase.DUMPSTERFIRE_TAP);
        dumpster.Play("Shake");
        helmoLegs.Play(1, "poke", loop: false).Completed += () => helmoLegs.ClearTrack(1);

        var effect = lifetime.AddView<TapEffectView>(services, Transform);
        effect.Show(place);
        effect.Transform.LocalScale = new Vector3(TAP_EFFECT_SCALE, TAP_EFFECT_SCALE, 1);
        effect.lifetime.Layer(services.layerManager, effect.layerableElements, textLayer);
    }

    private void PutOutFire()
    {
        isTransitioningToSummary = true;
        waitingForTap.End();
        burning.End();
        Play(VantorAudioDataBase.DUMPSTERFIRE_END);
        services.audioController.PlayStinger(VantorAudioDataBase.BOSSFIGHT);
        lifetime.Run(Opening());
    }

    private IEnumerator Opening()
    {
        yield return new Seconds(helmoLegs.Play(0, "fall", loop: false).Clip.Length);
        helmoLegs.Object.IsActiveSelf = false;
        dumpster.Play("Hop");
        yield return new Seconds(HopTime);

        smoke.Object.IsActiveSelf = true;
        smoke.Play(0, "out", loop: false);
        yield return new Seconds(SmokeTime);

        (fire.IsActiveSelf, ashes.IsActiveSelf) = (false, true);
        lifetime.Every(BlinkPeriod, () => MoveHelmo("blink"));
        smoke.Play(0, "in", loop: false);
        yield return new Seconds(SmokeTime);

        smoke.Object.IsActiveSelf = false;
        MoveHelmo("cough");
        yield return new Seconds(SmokeTime); // a moment to look at him

        isTransitioningToSummary = false;
        rewardResults = [.. rewardResults.OrderBy(reward => services.NewCardOf(reward) is not null)];
        ShowNextReward();
    }

    private void MoveHelmo(string clip) => helmoCharred.Play(1, clip, loop: false).Completed += () => helmoCharred.ClearTrack(1);

    private void Play(string soundId) => services.audioController.PlaySFXSound(soundId);
}

[Authored]
public sealed class DumpsterFireRewardViewData : ViewDataTemplate
{
    public LocalizableString localizedRemaining = null!;
}

/// <summary>Shows where the player's clicks land.</summary>
public sealed class TapEffectView : ViewTemplate
{
    [Authored]
    private Skeleton animation = null!;

    [Authored]
    private string animationName = "";

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    public void Show(Vector3 position)
    {
        Transform.LocalPosition = position;
        animation.Play(0, animationName, loop: false);
    }
}

[Authored]
public sealed class TapEffectViewData : ViewDataTemplate;
