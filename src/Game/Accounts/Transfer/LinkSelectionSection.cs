using Tessaro.Engine;

namespace Vantor;

/// <summary>The game on the server on the left, this device's on the right.</summary>
public sealed class LinkSelectionSection : GenericDialogSectionBase
{
    [Authored]
    private Label explanationLabel = null!;

    [Authored]
    private SavePreviewView remoteData = null!;

    [Authored]
    private SavePreviewView localData = null!;

    public event Action<DataSelection>? onDataSelection;

    public void Init(LinkConflictDialogData dialogData, UserDataPreview remote, UserDataPreview local)
    {
        explanationLabel.Text = dialogData.accountSharingExplanationLocId;
        remoteData.Init(dialogData.cloudDataLabelLocId, remote, dialogData, () => onDataSelection?.Invoke(DataSelection.Remote));
        localData.Init(dialogData.localDataLocId, local, dialogData, () => onDataSelection?.Invoke(DataSelection.Local));
    }
}
