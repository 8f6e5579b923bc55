using Tessaro.Engine;

namespace Vantor;

/// <summary>The messages and tooltips that any feature may ask for.</summary>
public sealed partial class ScreenController
{
    /// <summary>A message with one button. Its callbacks get the dialog, and close it with <see cref="DialogShortcuts.CloseDialog"/>.</summary>
    public void ShowGenericDialog(
        string localizedTitle,
        Colour titleColor,
        string localizedMessage,
        Colour messageColor,
        string localizedButtonLabel,
        GenericButtonColor buttonColor,
        Action<GenericDialog> confirmCallback,
        Action<GenericDialog> cancelCallback
    ) =>
        services.ShowDialog<GenericDialog>(dialog =>
        {
            dialog.Init(services, spacing: 30, closeOnUnderlayPress: true);
            dialog.AddTitle(localizedTitle, hasCloseButton: true, titleColor);
            dialog.AddText(localizedMessage, verticalPadding: 30, messageColor);
            dialog.AddButton(localizedButtonLabel, buttonColor, () => confirmCallback(dialog));
            dialog.onClosePress += () => cancelCallback(dialog);
            dialog.FinalizeSections();
        });

    /// <summary>A message that only has to be read.</summary>
    /// <param name="onConfirmed">Called once, when the player has read it.</param>
    public void ShowNotice(string localizedTitle, string localizedMessage, Action? onConfirmed = null)
    {
        var buttonLabel = services.viewDataManager.Get<SimpleMessageDialogData>().buttonLabel;
        services.ShowDialog<SimpleMessageDialog>(dialog =>
        {
            dialog.Init(
                localizedTitle,
                localizedMessage,
                buttonLabel,
                services.viewDataManager,
                services.viewManager,
                services.audioController
            );
            dialog.onConfirmPressed += () => services.CloseDialog(dialog);
            dialog.onConfirmPressed += onConfirmed;
        });
    }

    /// <summary>The next click closes it.</summary>
    public void ShowTooltip(SceneObject anchor, string localizedMessage, PositionAlignment targetPosition) =>
        ShowTooltip<GenericTooltip, GenericTooltipData>(anchor, targetPosition, (tooltip, side) =>
            tooltip.Init(services.viewManager, localizedMessage, side)
        );

    /// <summary>The same on a closed part of a bar, so that it covers nothing else.</summary>
    public void ShowLockNote(SceneObject locked, string localizedMessage) =>
        ShowTooltip<LockNote, LockNoteData>(locked, PositionAlignment.VERTICAL, (note, _) => note.Init(localizedMessage, locked));

    /// <summary>Call this before covering the screen: a tooltip would stay without its target.</summary>
    internal void HideTooltips() => services.tooltipManager.RemoveAllTooltips(warnOnRemoval: false);

    private void ShowTooltip<TTooltip, TData>(SceneObject anchor, PositionAlignment alignment, Action<TTooltip, Positioning> init)
        where TTooltip : PopupView, ITooltip
        where TData : class, ITooltipViewData
    {
        HideTooltips(); // the last click's answer may still be there
        services.tooltipManager.Add(
            services.viewDataManager.Get<TData>(),
            new TooltipAddParameters(anchor, blockInputDuringTransition: true, alignment),
            init
        );
    }
}
