/*
 * Adds a hint header to an open dialog that offers a place for it. Do finds the dialog, picks
 * header and text, and layers them. The header goes on Undo or with its dialog.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Puts a line of Wendel's above the open dialog.</summary>
[Authored]
public sealed class FtueDialogHintAction : FtueInstantActionBase
{
    /// <summary>May be left out for the autopilot's dialog, which has a line of its own.</summary>
    [Authored]
    private LocalizableString? hintCopy;

    [Authored]
    private bool skipSequenceIfDialogIsMissing;

    /// <summary>Another header than the usual one.</summary>
    [Authored]
    private AssetReferenceConfigAsset? viewDataAsset;

    /// <summary>
    /// An asset of another type counts as none.
    /// </summary>
    public FtueHintDialogHeaderData viewData =>
        viewDataAsset?.asset as FtueHintDialogHeaderData ?? services.viewDataManager.Get<FtueHintDialogHeaderData>();

    public override void Undo() => Cleanup();

    protected override void Do()
    {
        // Checked before Find, so that a missing dialog ends the sequence early instead of
        // reaching the search.
        if (skipSequenceIfDialogIsMissing && !Views<IFtueHintDisplay>().Any())
        {
            Debug.LogWarning(
                $"Skipping the rest of FTUESequence {sequence.name} as FtueDialogHintAction could not find an IFtueHintDisplay dialog"
            );
            sequence.EndSequence();
            return;
        }

        var host = Find<IFtueHintDisplay>("FtueDialogHintAction couldn't find a dialog that implements IFtueHintDisplay");
        var lesson = host is AutomationDialog ? services.viewDataManager.Get<AutomationDialogFtueData>() : null;
        // The autopilot's header is used only when no asset is authored. The text below is chosen
        // on its own.
        var data = viewDataAsset is null && lesson is not null ? lesson.FtueDialogHeaderViewData : viewData;
        var header = Shown.AddView<FtueHintDialogHeader>(services.viewManager, data, host.hintPanelParentRect);
        header.Init(hintCopy is null && lesson is not null ? lesson.localizedHintCopy : hintCopy);
        Shown.Layer(
            services.layerManager,
            new LayerableGroup([header.layerableElements, header.layerableText]),
            LayerOr(UsualLayer, "Tooltips")
        );
        // Ties the header to the dialog's cleanup, so it cannot outlast its host.
        Shown.Follow(host, nameof(host.onCleanup), Cleanup);
    }
}
