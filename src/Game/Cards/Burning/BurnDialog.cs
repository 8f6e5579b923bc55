namespace Vantor;

/// <summary>What the stove's dialogs share. They are opened with <see cref="CardFlows.ShowBurnDialog"/>.</summary>
public abstract class BurnDialog : PopupView, IDialog
{
    /// <summary>The dialog wants to go.</summary>
    public event Action? onClosedDialog;

    protected ScreenServices services { get; private set; } = null!;

    public void HandleClosePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        Close();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    protected void InitDialog(ScreenServices services)
    {
        this.services = services;
        this.AdoptNestedViews(_layerableElements, _layerableText);
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
    }

    protected void Close() => onClosedDialog?.Invoke();
}
