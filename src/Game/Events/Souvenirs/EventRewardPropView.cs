using System.Numerics;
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
        var effect = playing.AddView<EventRewardPropEffectView>(services, Transform);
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

[Authored]
public sealed class EventRewardPropViewData : ViewDataTemplate
{
    [Authored]
    private string currencyId = "";

    [Authored]
    private bool showAlways;

    [Authored]
    private bool hideOnCurrencyAwarded;

    /// <summary>The number of the card that the prop stands for.</summary>
    public string CurrencyId() => currencyId;

    public bool ShowAlways() => showAlways;

    /// <summary>True for a prop that marks something still to be won. It disappears when the player gets the card.</summary>
    public bool HideOnCurrencyAwarded() => hideOnCurrencyAwarded;
}

/// <summary>The sparkles around a new souvenir.</summary>
public sealed class EventRewardPropEffectView : ViewTemplate
{
    [Authored]
    private Skeleton animation = null!;

    [Authored]
    private float horizontalOffset;

    [Authored]
    private float verticalOffset;

    [Authored]
    private float scaleOffset = 1;

    [Authored]
    public bool isBehind { get; private set; } = true;

    public float seconds => animation.Clips[0].Length;

    public void InitForSchemeCharactersUnlock(float characterHeight, float characterScale)
    {
        Transform.Offset = new Vector2(horizontalOffset, characterHeight + verticalOffset);
        Transform.LocalScale = new Vector3(scaleOffset * characterScale);
    }
}

[Authored]
public sealed class EventRewardPropEffectViewData : ViewDataTemplate;
