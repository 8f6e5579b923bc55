using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Darkens everything beneath a dialog, and hears taps beside it.</summary>
public sealed class DialogUnderlayView : ViewTemplate, IHideable, IPressHandler
{
    [Authored]
    private Sprite image = null!;

    [Authored]
    private float maxAlpha = 0.5f;

    [Authored]
    private float fadeDurationInSecs = 0.25f;

    private SequenceHandle? fade;
    private bool listens;

    public event Action? onPress;

    /// <summary>At the end of every fade, also when it came up.</summary>
    public event Action? onBecameHidden;

    public bool isHidden => image.IsCulled;

    public void Init()
    {
        image.Alpha = 0;
        image.IsCulled = true;
    }

    public void Show()
    {
        listens = true;
        image.IsCulled = false;
        StartFade(maxAlpha, null);
    }

    /// <summary>Taps end at once, not with the fade.</summary>
    public void Hide()
    {
        listens = false;
        StartFade(0, () => image.IsCulled = true);
    }

    public override void Cleanup()
    {
        fade?.Stop();
        listens = false;
    }

    void IPressHandler.OnPointerClick(PointerEvent pointer)
    {
        if (listens)
            onPress?.Invoke();
    }

    private void StartFade(float end, Action? onComplete)
    {
        fade?.Stop();
        fade = Run(Fade(end, onComplete));
    }

    private IEnumerator Fade(float end, Action? onComplete)
    {
        for (var alpha = image.Alpha; alpha != end; )
        {
            var step = Clock.UnscaledDelta / fadeDurationInSecs;
            alpha = alpha < end ? Math.Min(end, alpha + step) : Math.Max(end, alpha - step);
            image.Alpha = alpha;
            if (alpha != end)
                yield return null;
        }

        onComplete?.Invoke();
        onBecameHidden?.Invoke();
    }
}
