using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The prompt's texts, and those of the dialog that says that no video has come.</summary>
[Authored]
public sealed class VideoAdPromptDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>Makes the button this much wider than its template.</summary>
    [Authored]
    public float watchVideoAdButtonPadding { get; private set; }

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;

    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;

    [Authored("altTitleLocId")]
    public LocalizableString localizedAltTitle { get; private set; } = null!;

    /// <summary>{0} is the hours that one video gives.</summary>
    [Authored("watchAdButtonLocId")]
    public LocalizableString localizedWatchAdButton { get; private set; } = null!;

    [Authored("watchAVideoLocId")]
    public LocalizableString localizedWatchAVideoText { get; private set; } = null!;

    [Authored("profitsDoubledForLocId")]
    public LocalizableString localizedProfitsDoubledFor { get; private set; } = null!;

    [Authored("watchAnotherVideoLocId")]
    public LocalizableString localizedWatchAnotherVideoText { get; private set; } = null!;

    [Authored("localizedNoAdAvailableLocId")]
    public LocalizableString localizedNoAdAvailableText { get; private set; } = null!;

    [Authored("maxTimeReachedLocId")]
    public LocalizableString localizedMaxMultiplierTimeReachedText { get; private set; } = null!;

    [Authored("maxTimeReachedTitleLocId")]
    public LocalizableString localizedMaxTimeReachedTitleText { get; private set; } = null!;

    [Authored("noVideoReadyMessageId")]
    public LocalizableString localizedNoVideoReadyMessage { get; private set; } = null!;

    [Authored("noVideoReadyTitleId")]
    public LocalizableString localizedNoVideoReadyTitle { get; private set; } = null!;

    [Authored("closeDialogLocId")]
    public LocalizableString localizedCloseDialogText { get; private set; } = null!;

    [Authored("localizedNoAdAvailableTitleLocId")]
    public LocalizableString localizedNoAdAvailableDialogTitleText { get; private set; } = null!;

    [Authored("noAdAvailableDialogMessageLocId")]
    public LocalizableString localizedNoAdAvailableDialogMessageText { get; private set; } = null!;
}
