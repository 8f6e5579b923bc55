namespace Vantor;

/// <summary>Two games, side by side, of which the player keeps one.</summary>
public sealed class LinkConflictDialog : GenericDialog
{
    public event Action<DataSelection>? onDataSelection;

    /// <summary>The choice is on its way to the server, and can't be taken back any more.</summary>
    public bool isWaiting { get; set; }

    public void Init(ScreenServices services, UserDataPreview remoteData, UserDataPreview localData)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<LinkConflictDialogData>();
        AddTitle(data.titleLocId, hasCloseButton: false, data.titleColor);
        var section = AddSection<LinkSelectionSection, LinkSelectionSectionData>();
        section.Init(data, remoteData, localData);
        section.onDataSelection += Select;
        AddSpacer(14);
        FinalizeSections();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isWaiting)
            base.HandleBackButtonPressed();
    }

    private void Select(DataSelection selection)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onDataSelection?.Invoke(selection);
    }
}
