/*
 * Holds the tutorial steps that open a dialog or act on one that is open. FtueOpenDialogActionBase
 * shows the dialog, keeps it in a field and may wait for its transition. Its subclasses fill the
 * dialog in OnDialogOpen and hook its close event to RemoveDialog, directly or through a handler.
 * The dialog therefore outlives the step and goes when the player presses a button. The last two
 * steps open nothing: one adds a hint header to a dialog and the other disables a button.
 */
using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Opens a dialog, which stays after the step and closes by its own buttons.</summary>
public abstract class FtueOpenDialogActionBase<TDialog> : FtueActionBase
    where TDialog : class, IDialog
{
    [Authored]
    private bool isStackedDialog = true;

    [Authored]
    private bool blockInputWhenOpening = true;

    [Authored]
    private bool showUnderlay = true;

    [Authored]
    private bool waitForTransitionIn = true;

    [Authored]
    private bool blockInputWhenClosing = true;

    [Authored]
    private bool skipTransitionOut;

    /// <summary>
    /// Set while the dialog is open and null before and after. Both the wait in Run and
    /// RemoveDialog go by it.
    /// </summary>
    private TDialog? dialog;

    protected sealed override IEnumerator Run()
    {
        // Starts as true when no wait is wanted, so the loop below ends at once.
        var isIn = !waitForTransitionIn;
        // The field is set before OnDialogOpen runs, so RemoveDialog already has its dialog when a
        // subclass hooks it up.
        services.ShowDialog<TDialog>(
            made => OnDialogOpen(dialog = made),
            new DialogAddParameters(isStackedDialog, blockInputWhenOpening, showUnderlay),
            () => isIn = true
        );
        // A dialog closed during its transition sets the field to null, which ends the wait even
        // if the transition never reports back.
        while (!isIn && dialog is not null)
            yield return null;
    }

    /// <summary>
    /// Fills the dialog and must connect its closing to RemoveDialog, because Run does not close
    /// it.
    /// </summary>
    protected abstract void OnDialogOpen(TDialog dialog);

    /// <summary>
    /// Closes the dialog with the authored settings. It does nothing if none is open, so a second
    /// press is harmless.
    /// </summary>
    protected void RemoveDialog()
    {
        if (dialog is not { } open)
            return;

        // Cleared before the removal, so a call that comes back during it finds nothing to remove.
        dialog = null;
        services.dialogManager.Remove(
            open,
            new DialogRemoveParameters(blockInputDuringTransition: blockInputWhenClosing, skipTransition: skipTransitionOut),
            null
        );
    }
}

/// <summary>Explains one card or currency.</summary>
[Authored]
public sealed class FtueNewCardPopupAction : FtueOpenDialogActionBase<FtueNewCardsDialog>
{
    [Authored]
    private string cardId = null!;

    protected override void OnDialogOpen(FtueNewCardsDialog dialog)
    {
        dialog.InitCard(cardId, services);
        dialog.onCloseDialog += RemoveDialog;
    }
}

/// <summary>Shows the two cards that every player starts with.</summary>
[Authored]
public sealed class FtueNewCardsPopupAction : FtueOpenDialogActionBase<FtueNewCardsDialog>
{
    protected override void OnDialogOpen(FtueNewCardsDialog dialog)
    {
        dialog.InitAssignedCards(services);
        dialog.onCloseDialog += RemoveDialog;
    }
}

[Authored]
public sealed class FtueOpenNewGoalDialogAction : FtueOpenDialogActionBase<NewGoalDialog>
{
    /// <summary>The goal's slot.</summary>
    [Authored]
    private int sequenceIndex;

    /// <summary>
    /// Needs a current episode and a goal in the given slot, as neither is checked before use.
    /// </summary>
    protected override void OnDialogOpen(NewGoalDialog dialog)
    {
        dialog.Init(screens.content, screens.currentEpisode!.goals[sequenceIndex]!, services);
        dialog.onClosePress += RemoveDialog;
    }
}

/// <summary>Wendel explains the fire, and the dialog's button may light it.</summary>
[Authored]
public sealed class FtueOpenDumpsterFireDialogAction : FtueOpenDialogActionBase<DumpsterFireFtuePromptDialog>
{
    [Authored]
    private string helmoCardId = null!;

    [Authored]
    private LocalizableString[] strings = [];

    [Authored]
    private LocalizableString buttonText = null!;

    /// <summary>
    /// What happens after the dialog has closed. With None the button only closes it.
    /// </summary>
    [Authored]
    private ButtonAction actionForButtonToFire;

    public enum ButtonAction
    {
        None = 0,
        UpgradeDumpsterPower = 1,
        PutOutTheFire = 2,
    }

    [Authored]
    public bool showDumpsterPower { get; private set; }

    protected override void OnDialogOpen(DumpsterFireFtuePromptDialog dialog)
    {
        var card = services.currencyManager.GetVantorCurrency(helmoCardId);
        dialog.Init(
            card,
            screens.content.vantorContentSavedData.currentSeasonIndex,
            showDumpsterPower,
            strings,
            buttonText,
            services
        );
        dialog.onConfirmButtonPress += HandleConfirmPress;
    }

    /// <summary>
    /// Closes the dialog first and then acts on the authored choice. PutOutTheFire needs a current
    /// episode that can ascend. Without one, the press ends with the closing.
    /// </summary>
    private void HandleConfirmPress()
    {
        RemoveDialog();
        if (actionForButtonToFire is ButtonAction.UpgradeDumpsterPower)
            screens.HandleUpgradeDumpsterPowerPress(ignoreScrollDuration: true);
        else if (actionForButtonToFire is ButtonAction.PutOutTheFire && screens.currentEpisode?.CanAscend() is true)
            screens.BurnSeason(Burn);

        // Handed to BurnSeason to be called back. The flow's beginning is announced before the
        // ascend action starts, and the rewards handler is passed on for later.
        void Burn()
        {
            screens.HandleDumpsterFireFlowBegin();
            screens.currentEpisode!.BeginAscendAction(screens.HandleDumpsterFireRewardsReceived);
        }
    }
}

[Authored]
public sealed class FtueOpenEventRewardsSummaryDialogAction : FtueOpenDialogActionBase<VantorEventRewardsSummaryDialog>
{
    /// <summary>
    /// Needs a running event, whose saved data is fetched alongside it.
    /// </summary>
    protected override void OnDialogOpen(VantorEventRewardsSummaryDialog dialog)
    {
        dialog.Init(services.eventManager.RunningEvent!, services.eventManager.GetActiveEventSavedData(), services);
        dialog.onClosePress += RemoveDialog;
    }
}

[Authored]
public sealed class FtueOpenDebugDialogAction : FtueOpenDialogActionBase<DebugDialog>
{
    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString contentLocId = null!;

    [Authored]
    private LocalizableString buttonLabelLocId = null!;

    /// <summary>
    /// The three authored texts are passed by position: title, content, button label.
    /// </summary>
    protected override void OnDialogOpen(DebugDialog dialog)
    {
        dialog.Init(titleLocId, contentLocId, buttonLabelLocId);
        dialog.onClosePress += RemoveDialog;
    }
}

/// <summary>Puts a line of Wendel's above the open dialog.</summary>
[Authored]
public sealed class FtueDialogHintAction : FtueInstantActionBase
{
    /// <summary>May be left out for the autopilot's dialog, which has a line of its own.</summary>
    [Authored]
    private LocalizableString? hintCopy;

    /// <summary>
    /// Decides what a missing dialog means: the sequence ends with a warning, or the step goes on
    /// to Find.
    /// </summary>
    [Authored]
    private bool skipSequenceIfDialogIsMissing;

    /// <summary>Another header than the usual one.</summary>
    [Authored]
    private AssetReferenceConfigAsset? viewDataAsset;

    /// <summary>
    /// Falls back to the usual header when no asset is authored or when the asset holds another
    /// type.
    /// </summary>
    public FtueHintDialogHeaderData viewData =>
        viewDataAsset?.asset as FtueHintDialogHeaderData ?? services.viewDataManager.Get<FtueHintDialogHeaderData>();

    public override void Undo() => Cleanup();

    protected override void Do()
    {
        // Must come before Find, which would otherwise be asked for a dialog that is known to be
        // missing.
        if (skipSequenceIfDialogIsMissing && !Views<IFtueHintDisplay>().Any())
        {
            Log.Warning(
                $"Skipping the rest of FTUESequence {sequence.name} as FtueDialogHintAction could not find an IFtueHintDisplay dialog"
            );
            // Ends the whole sequence and not just this step, and the return keeps the header from
            // being added.
            sequence.EndSequence();
            return;
        }

        var host = Find<IFtueHintDisplay>("FtueDialogHintAction couldn't find a dialog that implements IFtueHintDisplay");
        // Null for any dialog but the autopilot's, so the two choices below fall back to this
        // step's own settings.
        var lesson = host is AutomationDialog ? services.viewDataManager.Get<AutomationDialogFtueData>() : null;
        // An authored asset wins over the lesson's header. The text is chosen separately, so an
        // authored line can appear in the lesson's header.
        var data = viewDataAsset is null && lesson is not null ? lesson.FtueDialogHeaderViewData : viewData;
        var header = Shown.AddView<FtueHintDialogHeader>(services.viewManager, data, host.hintPanelParentRect);
        header.Init(hintCopy is null && lesson is not null ? lesson.localizedHintCopy : hintCopy);
        // Box and text are layered as one group, so they move to the layer together.
        Shown.Layer(
            services.layerManager,
            new LayerableGroup([header.layerableElements, header.layerableText]),
            LayerOr(UsualLayer, LayerNames.Tooltips)
        );
        // The header goes when its dialog is cleaned up, even if the step is never undone.
        Shown.Follow(host, nameof(host.onCleanup), Cleanup);
    }
}

[Authored]
public sealed class FtueDisableDialogButtonAction : FtueTargetedActionBase
{
    protected override IView GetTargetView() => FindDialog();

    /// <summary>
    /// Disables the button on the target element in a single step, without waiting for the player.
    /// </summary>
    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        targetElement.RequireButton(nameof(FtueDisableDialogButtonAction)).Disable();
        yield break;
    }
}
