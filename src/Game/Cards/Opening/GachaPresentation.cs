using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Takes over the window to open a crate. The screen takes no clicks while the crate waits for its turn.</summary>
public sealed class GachaPresentation : IPresentable
{
    private readonly Lifetime lifetime = new();
    private readonly Lifetime waiting;
    private readonly ScreenServices services;
    private readonly CrateOpening opening;
    private Action<IPresentable>? onPresentationCancel;

    public GachaPresentation(ScreenServices services, CrateOpening opening)
    {
        (this.services, this.opening) = (services, opening);
        waiting = lifetime.Nested();
        waiting.BlockInput(services, LayerNames.Notifications).LetsListsScroll = true; // below the dialogs, which may have to be closed first
    }

    public event Action? onGachaFlowBegan;

    public event Action? onGachaFlowComplete;

    /// <summary>Gives the presentation that shows a new card after the opening.</summary>
    public event Action<IPresentable>? onUnlockNewCard;

    public PresentationType presentationType => PresentationType.Gacha;

    public GachaOpenSource openSource => opening.Source;

    public ScreenId prevScreen { get; private set; }

    /// <summary>It was shown to its end, or cancelled.</summary>
    public bool isOver => lifetime.HasEnded;

    public void SetPrevScreen(ScreenId screenId) => prevScreen = screenId;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        onPresentationCancel = onCancel;
        if (services.dialogManager.activeDialogCount == 0)
            Open(onComplete);
        else
            waiting.Run(OpenAfterDialogs(onComplete));
    }

    /// <summary>A dialog that the player has left open would cover the crate.</summary>
    private IEnumerator OpenAfterDialogs(Action<IPresentable> onComplete)
    {
        yield return new Until(() => services.dialogManager.activeDialogCount == 0);
        Open(onComplete);
    }

    private void Open(Action<IPresentable> onComplete)
    {
        waiting.End();
        services.presentationManager.RemovePresentationType(PresentationType.SchemeBreakpoint);

        var screen = services.screenController.AddGachaScreen(opening, lifetime);
        screen.onUnlockNewCard += card => onUnlockNewCard?.Invoke(card);
        screen.onGachaFlowOver += () => Finish(onComplete);
        onGachaFlowBegan?.Invoke();
    }

    public void Cancel()
    {
        var onCancel = onPresentationCancel;
        Cleanup();
        onCancel?.Invoke(this);
    }

    public void Cleanup()
    {
        onPresentationCancel = null;
        lifetime.End();
    }

    private void Finish(Action<IPresentable> onComplete)
    {
        Cleanup();
        try
        {
            onGachaFlowComplete?.Invoke();
        }
        finally
        {
            onComplete(this);
        }
    }
}
