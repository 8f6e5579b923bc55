/*
 * Runs one breakpoint effect as a step that the presentation system can begin and cancel.
 * BeginPresentation adds the effect if the slot is active, and three things can then end it: the
 * animation finishes, the slot is hidden, or the effect becomes inactive. Each leads to
 * PresentationComplete, while Cancel reports through the other callback. Both go through Cleanup,
 * which empties the shared fields, so only the first end is reported.
 */
using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Plays a breakpoint's effect over the scheme that reached it.</summary>
public sealed class SchemeBreakpointPresentation : IPresentable
{
    private readonly ScreenServices services;
    private readonly ScreenController screenController;
    private readonly string schemeId;
    private readonly ModifierData modifierData;
    private readonly int currentBreakpointLevel;
    private Action<IPresentable>? onPresentationComplete;
    private Action<IPresentable>? onPresentationCancel;
    private SchemeContainerView? schemeContainer;
    private SchemeBreakpointEffectView? breakpointEffectView;
    /// <summary>
    /// Runs EndWhenHidden. Null when nothing is being watched.
    /// </summary>
    private Task? watch;

    /// <summary>Stores the current level, because the scheme may reach further ones before the effect plays.</summary>
    public SchemeBreakpointPresentation(
        ScreenServices services,
        ScreenController screenController,
        ISeason season,
        IBusiness scheme
    )
    {
        (this.services, this.screenController) = (services, screenController);
        schemeId = scheme.businessData.id;
        // The season must have an entry for this scheme with at least one modifier, otherwise the
        // constructor throws. Only the first modifier is presented.
        modifierData = season.seasonData.businessSeasonDatas.First(entry => entry.businessId == schemeId).modifierDatas[0];
        currentBreakpointLevel = scheme.businessSavedData.breakpointLevel;
    }

    public PresentationType presentationType => PresentationType.SchemeBreakpoint;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        (onPresentationComplete, onPresentationCancel) = (onComplete, onCancel);
        schemeContainer = screenController.GetScheme(schemeId);
        // Attached before the effect is added. Cleanup detaches it again in every case, even when
        // no effect was shown.
        schemeContainer.onSchemeHidden += PresentationComplete;
        if (schemeContainer.modifierEffectContainer.Object.IsActive)
            ShowEffect(schemeContainer);
        // Relies on Add calling back before it returns. If the field were still empty here, the
        // presentation would end at once.
        if (breakpointEffectView is { } effect)
            watch = new Task(EndWhenHidden(effect.Object));
        else
            PresentationComplete(); // the player wouldn't see it
    }

    public void Cancel()
    {
        // Cleanup empties the callbacks, so this one is saved first and called when the
        // presentation is already taken down.
        var onCancel = onPresentationCancel;
        Cleanup();
        onCancel?.Invoke(this);
    }

    private void ShowEffect(SchemeContainerView container) =>
        services.viewManager.Add<SchemeBreakpointEffectView>(
            services.viewDataManager.Get<SchemeBreakpointEffectViewData>(),
            container.modifierEffectContainer,
            effect =>
            {
                breakpointEffectView = effect;
                effect.Init(modifierData, currentBreakpointLevel, services.viewDataManager);
                services.layerManager.Add(effect.layerableElements, container.effectLayer);
                services.layerManager.Add(effect.layerableText, container.effectLayer);
                effect.onComplete += PresentationComplete;
            }
        );

    /// <summary>A hidden effect doesn't animate, so it would never end if its screen or season went away.</summary>
    private IEnumerator EndWhenHidden(SceneObject effect)
    {
        yield return new Until(() => !effect.IsActive);

        // The task is about to end by itself. Emptying the field keeps Cleanup from stopping the
        // task that is calling it.
        watch = null;
        PresentationComplete();
    }

    private void PresentationComplete()
    {
        // Saved before Cleanup, as in Cancel. On a second call it is null, so nothing is reported
        // twice.
        var onComplete = onPresentationComplete;
        Cleanup();
        onComplete?.Invoke(this);
    }

    private void Cleanup()
    {
        (onPresentationComplete, onPresentationCancel) = (null, null);
        // The slot outlives the presentation, and a handler left on it would run at the next
        // hiding.
        if (schemeContainer is { } container)
            container.onSchemeHidden -= PresentationComplete;
        schemeContainer = null;
        watch?.Stop();
        watch = null;
        if (breakpointEffectView is not { } effect)
            return;

        // The effect may never have been shown, so its removal comes last, after everything that
        // is needed in both cases.
        breakpointEffectView = null;
        services.layerManager.Remove(effect.layerableElements);
        services.layerManager.Remove(effect.layerableText);
        services.viewManager.Remove(effect);
    }
}
