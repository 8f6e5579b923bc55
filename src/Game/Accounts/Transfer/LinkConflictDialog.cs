using System.Globalization;
using Tessaro.Engine;
using Tessaro.Services.Localization;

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
        var section = AddSection<LinkSelectionSection>();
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

[Authored]
public sealed class LinkConflictDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString cloudDataLabelLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString accountSharingExplanationLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString episodeCountLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString dateFormatLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString localDataLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}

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

[Authored]
public sealed class LinkSelectionSectionData : ViewDataTemplate;

/// <summary>What tells one game from another: its season, when it was last played, its eggs and its beer.</summary>
public sealed class SavePreviewView : Component
{
    [Authored]
    private Label dataLabel = null!;

    [Authored]
    private Label episodeLabel = null!;

    [Authored]
    private Label dateLabel = null!;

    [Authored]
    private Label eggsLabel = null!;

    [Authored]
    private Label beerLabel = null!;

    [Authored]
    private TzoButton keepButton = null!;

    public void Init(string place, UserDataPreview game, LinkConflictDialogData texts, Action onKeep)
    {
        var lastPlayed = DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(game.lastPlayedUtcSeconds, 0, uint.MaxValue));
        dataLabel.Text = place;
        episodeLabel.Text = texts.episodeCountLocId.FormatLocalized(game.level);
        dateLabel.Text = lastPlayed.ToLocalTime().ToString(texts.dateFormatLocId, CultureInfo.InvariantCulture);
        eggsLabel.Text = game.eggs.ToString(CultureInfo.InvariantCulture);
        beerLabel.Text = game.beer.ToString(CultureInfo.InvariantCulture);
        keepButton.onClick += onKeep;
    }
}
