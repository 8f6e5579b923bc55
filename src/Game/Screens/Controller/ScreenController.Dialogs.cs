using Tessaro.Engine;

namespace Vantor;

/// <summary>The messages and tooltips that any feature may ask for.</summary>
public sealed partial class ScreenController
{
    private const float SecondsToNotice = 2;
    private const float SecondsToReadLetter = 0.05f;
    private const float SecondsBetweenUpdates = 0.25f;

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

    /// <summary>The next click closes it. It also goes by itself once it can have been read.</summary>
    public void ShowTooltip(SceneObject anchor, string localizedMessage, PositionAlignment targetPosition) =>
        ShowTooltip<GenericTooltip, GenericTooltipData>(anchor, localizedMessage, targetPosition, (tooltip, side) =>
            tooltip.Init(services.viewManager, localizedMessage, side)
        );

    /// <summary>The same on a closed part of a bar, so that it covers nothing else.</summary>
    public void ShowLockNote(SceneObject locked, string localizedMessage) =>
        ShowTooltip<LockNote, LockNoteData>(locked, localizedMessage, PositionAlignment.VERTICAL, (note, _) =>
            note.Init(localizedMessage, locked)
        );

    /// <summary>The same for a text with numbers that change: it stays true, and goes when nothing is left to say.</summary>
    public void ShowTooltip(SceneObject anchor, Func<string> describe)
    {
        HideTooltips(); // the last click's answer may still be there
        if (describe() is not { Length: > 0 } first)
            return;

        ShowTooltip(anchor, first, PositionAlignment.BELOW);
        services.tooltipManager.GetTooltip<GenericTooltip>(tooltip =>
            tooltip.lifetime.Every(SecondsBetweenUpdates, () => Update(tooltip))
        );

        void Update(GenericTooltip tooltip)
        {
            if (describe() is { Length: > 0 } now)
                tooltip.Update(now);
            else
                HideTooltips();
        }
    }

    /// <summary>Call this before covering the screen: a tooltip would stay without its target.</summary>
    internal void HideTooltips() => services.tooltipManager.RemoveAllTooltips(warnOnRemoval: false);

    private void ShowTooltip<TTooltip, TData>(
        SceneObject anchor,
        string text,
        PositionAlignment alignment,
        Action<TTooltip, Positioning> init
    )
        where TTooltip : PopupView, ITooltip
        where TData : class, ITooltipViewData =>
        services.tooltipManager.Add<TTooltip>(
            services.viewDataManager.Get<TData>(),
            new TooltipAddParameters(anchor, blockInputDuringTransition: true, alignment),
            (tooltip, side) =>
            {
                init(tooltip, side);
                tooltip.lifetime.After(SecondsToNotice + SecondsToReadLetter * text.Length, () =>
                    services.tooltipManager.Remove(tooltip, new TooltipRemoveParameters(false, skipTransition: false), null)
                );
            }
        );
}
