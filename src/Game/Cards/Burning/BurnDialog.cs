namespace Vantor;

/// <summary>What the stove's dialogs share.</summary>
public abstract class BurnDialog : ClosableDialog
{
    /// <summary>Another name for <see cref="ClosableDialog.onClosePress"/>.</summary>
    public event Action? onClosedDialog
    {
        add => onClosePress += value;
        remove => onClosePress -= value;
    }

    protected void InitDialog(ScreenServices services)
    {
        this.services = services;
        this.AdoptNestedViews(_layerableElements, _layerableText);
    }
}
