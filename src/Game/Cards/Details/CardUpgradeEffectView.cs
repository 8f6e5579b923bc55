using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Over a card as it is upgraded: it turns white, the level changes, then the arrows rise.</summary>
public class CardUpgradeEffectView : ViewTemplate
{
    private const string FadeIn = "WhiteSplashFadeIn";

    [Authored]
    private Animator whiteSplashAnimator = null!;

    public event Action? onComplete;

    public void Init(Action? whiteSplashAniComplete) => lifetime.Run(Play(whiteSplashAniComplete));

    /// <summary>Plays the effect with its sound, then removes it.</summary>
    public static void Show(
        Lifetime owner,
        ScreenServices services,
        IViewData effectData,
        (Transform Parent, int Layer) place,
        Action? onWhite,
        Action onComplete
    )
    {
        var showing = owner.Nested();
        var effect = showing.AddView<CardUpgradeEffectView>(services.viewManager, effectData, place.Parent);
        showing.Layer(services.layerManager, effect.layerableElements, place.Layer);
        effect.onComplete += showing.End;
        effect.onComplete += onComplete;
        effect.Init(onWhite);
        services.audioController.PlaySFXSound(VantorAudioDataBase.UPGRADE_CARD);
    }

    /// <summary>An effect that is hidden or has no clip ends at once, so the upgrade always comes to an end.</summary>
    private IEnumerator Play(Action? onWhite)
    {
        yield return null;
        while (Object.IsActive && whiteSplashAnimator.IsPlaying(FadeIn))
            yield return null;

        onWhite?.Invoke();
        while (Object.IsActive && whiteSplashAnimator.IsPlaying())
            yield return null;

        onComplete?.Invoke();
    }
}

[Authored]
public sealed class CardUpgradeEffectViewData : ViewDataTemplate;
