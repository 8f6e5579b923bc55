using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Darkens everything behind a dialog, and reports clicks outside the dialog.</summary>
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

    /// <summary>Raised at the end of every fade. Despite the name, that includes a fade-in.</summary>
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

    /// <summary>Stops reporting clicks at once, without waiting for the fade.</summary>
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
        if (IsAlive) // when the program ends, a dialog may close another one after the underlay is gone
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

[Authored]
public sealed class DialogUnderlayViewData : ViewDataTemplate;
