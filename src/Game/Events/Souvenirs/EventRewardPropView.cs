using Tessaro.Engine;

namespace Vantor;

/// <summary>A souvenir, or the sheet over one that is still to be won.</summary>
public sealed class EventRewardPropView : ViewTemplate
{
    private const float EffectScale = 0.6f;

    [Authored]
    private Animator? tintAnimator;

    /// <summary>The prop grows out of sparkles.</summary>
    public void PlayUnlockEffect(ScreenServices services, Action onComplete)
    {
        tintAnimator?.SetTrigger("Tint");
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_PRESENTED);

        var playing = lifetime.Nested();
        var effect = playing.AddView<EventRewardPropEffectView, EventRewardPropEffectViewData>(services, Transform);
        effect.InitForSchemeCharactersUnlock(characterHeight: 0, EffectScale / Transform.LocalScale.Y);
        if (effect.isBehind)
            services.layerManager.InsertBefore(effect.layerableElements, layerableElements);
        else
            services.layerManager.InsertAfter(effect.layerableElements, layerableElements);
        playing.OnEnd(() => services.layerManager.Remove(effect.layerableElements));

        // By the clock: a prop that is scrolled out of sight doesn't animate.
        playing.After(effect.seconds, playing.End + onComplete);
    }
}
