/*
 * Supplies the authored texts, the title colour and the button's padding to VideoAdPromptDialog
 * and its info and progress sections. Most texts leave as plain strings; the watch button's stays
 * localizable, because the hours are put in later.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The prompt's texts, and those of the dialog that says that no video has come.</summary>
[Authored]
public sealed class VideoAdPromptDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString noAdAvailableDialogMessageLocId = null!;

    /// <summary>
    /// The title of the separate dialog, not to be confused with localizedNoAdAvailableLocId, which
    /// is a line in the progress section.
    /// </summary>
    [Authored]
    private LocalizableString localizedNoAdAvailableTitleLocId = null!;

    [Authored]
    private LocalizableString closeDialogLocId = null!;

    [Authored]
    private LocalizableString maxTimeReachedTitleLocId = null!;

    [Authored]
    private LocalizableString maxTimeReachedLocId = null!;

    [Authored]
    private LocalizableString localizedNoAdAvailableLocId = null!;

    [Authored]
    private LocalizableString watchAnotherVideoLocId = null!;

    [Authored]
    private LocalizableString profitsDoubledForLocId = null!;

    [Authored]
    private LocalizableString watchAVideoLocId = null!;

    [Authored]
    private LocalizableString altTitleLocId = null!;

    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString noVideoReadyMessageId = null!;

    [Authored]
    private LocalizableString noVideoReadyTitleId = null!;

    /// <summary>Makes the button this much wider than its template.</summary>
    [Authored]
    public float watchVideoAdButtonPadding { get; private set; }

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;

    /// <summary>
    /// Shown while the multiplier is off and a video can still be added.
    /// </summary>
    public string localizedTitle => titleLocId;

    /// <summary>
    /// Shown whenever the multiplier runs.
    /// </summary>
    public string localizedAltTitle => altTitleLocId;

    /// <summary>{0} is the hours that one video gives.</summary>
    [Authored("watchAdButtonLocId")]
    public LocalizableString localizedWatchAdButton { get; private set; } = null!;

    public string localizedWatchAVideoText => watchAVideoLocId;

    /// <summary>
    /// Displayed as it stands: no factor is put in, so a change of the modifier doesn't reach this
    /// text.
    /// </summary>
    public string localizedProfitsDoubledFor => profitsDoubledForLocId;

    /// <summary>
    /// The progress section's line while there is room for another video.
    /// </summary>
    public string localizedWatchAnotherVideoText => watchAnotherVideoLocId;

    /// <summary>
    /// Takes precedence over the other two lines of the progress section when it is told that no
    /// video is ready.
    /// </summary>
    public string localizedNoAdAvailableText => localizedNoAdAvailableLocId;

    /// <summary>
    /// The progress section's line from 60000 milliseconds below the longest duration onwards.
    /// </summary>
    public string localizedMaxMultiplierTimeReachedText => maxTimeReachedLocId;

    /// <summary>
    /// Used as the title only if the multiplier is off and canWatchMore is false.
    /// </summary>
    public string localizedMaxTimeReachedTitleText => maxTimeReachedTitleLocId;

    public string localizedNoVideoReadyMessage => noVideoReadyMessageId;

    public string localizedNoVideoReadyTitle => noVideoReadyTitleId;

    /// <summary>
    /// Labels the green button that replaces the watch button once canWatchMore is false.
    /// </summary>
    public string localizedCloseDialogText => closeDialogLocId;

    public string localizedNoAdAvailableDialogTitleText => localizedNoAdAvailableTitleLocId;

    public string localizedNoAdAvailableDialogMessageText => noAdAvailableDialogMessageLocId;
}
