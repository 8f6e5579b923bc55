using Tessaro.Engine;

namespace Vantor;

/// <summary>The dark sheet behind the newest dialog that asks for one. A click on it is a click beside that dialog.</summary>
public sealed partial class DialogManager
{
    /// <summary>In seconds. A click that comes sooner was aimed at the game, and the player would hardly see the dialog.</summary>
    private const double SecondsToNotice = 0.5;

    /// <summary>The open dialogs that asked for the underlay, oldest first. The last one has it.</summary>
    private readonly List<IDialog> underlayHistory = [];

    private DialogUnderlayView underlay = null!;
    private double lastOpening;

    public bool CurrentlyHasUnderlay(IDialog dialog) => underlayHistory.LastOrDefault() == dialog;

    /// <summary>Moves the underlay directly behind the dialog that has it, also if that lies on a higher layer.</summary>
    public void RaiseUnderlay()
    {
        if (underlayHistory.LastOrDefault() is { } owner)
            layerManager.InsertBefore(underlay.layerableElements, owner.layerables[0]);
    }

    public void HideUnderLay()
    {
        if (!underlay.isHidden)
            underlay.Hide();
    }

    private void HandleUnderlayPress()
    {
        var isNoticed = Stage.Current.Clock.UnscaledNow - lastOpening >= SecondsToNotice;
        if (isNoticed && underlayHistory.LastOrDefault() is { isTransitioning: false } owner)
            owner.HandleUnderlayPress();
    }

    /// <summary>
    /// Moves the underlay to the top. The caller adds the dialog's layers right after, so they lie directly above it.
    /// </summary>
    private void GiveUnderlayTo(IDialog dialog)
    {
        layerManager.Add(underlay.layerableElements, dialogLayer);
        underlay.Show(); // even if it is still fading out after the previous dialog
        underlayHistory.Add(dialog);
        lastOpening = Stage.Current.Clock.UnscaledNow;
    }

    /// <summary>A dialog leaves the history as soon as it starts to close, so the underlay never goes back to it.</summary>
    private void ReleaseUnderlay(IDialog dialog)
    {
        var wasOwner = CurrentlyHasUnderlay(dialog);
        underlayHistory.Remove(dialog);
        if (!wasOwner)
            return;

        underlayHistory.RemoveAll(earlier => !layerManager.IsManaging(earlier.layerables[0]));
        if (underlayHistory.Count > 0)
            RaiseUnderlay();
        else
            HideUnderLay();
    }
}
