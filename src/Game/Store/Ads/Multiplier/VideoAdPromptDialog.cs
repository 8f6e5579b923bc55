/*
 * Puts the prompt together from the multiplier's state at the moment of Init: progress or info
 * depending on isActive, a watch or a close button depending on canWatchMore. The sections aren't
 * rebuilt later, so a new state needs a new dialog. Watching is left to the caller's action, and
 * closing is reported through the content before the base closes the dialog.
 */
namespace Vantor;

/// <summary>Tells what a video gives and how much of the multiplier is left, and offers the next video.</summary>
public sealed class VideoAdPromptDialog : GenericDialog
{
    private VideoAdPromptDialogData data = null!;
    private VideoAdMultiplier multiplier = null!;
    private VantorContent content = null!;

    public LayerableComponentSet ftueLayerables { get; } = new();

    public void Init(
        ScreenServices services,
        VideoAdMultiplier videoAdMultiplier,
        VantorContent vantorContent,
        Action onWatchAdButtonPressed,
        bool isRewardDialog
    )
    {
        if (isRewardDialog)
            WatchAdButtonSection.ForgetTimeOut();
        Init(services, spacing: 12, closeOnUnderlayPress: true);
        (data, multiplier, content) = (services.viewDataManager.Get<VideoAdPromptDialogData>(), videoAdMultiplier, vantorContent);

        // The elements are evaluated from top to bottom, so this list also sets the order in which
        // the sections are added.
        IGenericDialogSection[] sections =
        [
            AddTitle(GetTitle(), hasCloseButton: true, data.titleColor),
            AddSection<VideoAdPromptDialogImageSection, VideoAdPromptDialogImageSectionData>(),
            multiplier.isActive ? AddProgress() : AddInfo(),
            multiplier.canWatchMore
                ? AddWatchButton(onWatchAdButtonPressed)
                : AddButton(GetButtonLabel(), GenericButtonColor.Green, HandleClosePress),
        ];
        AddSpacer(12);
        FinalizeSections();
        // Gathers each section's elements and text for ftueLayerables, except for the spacer,
        // which isn't in the list.
        foreach (var section in sections)
        {
            ftueLayerables.Add(section.layerableElements);
            ftueLayerables.Add(section.layerableText);
        }
    }

    /// <summary>
    /// Whole hours by integer division: a duration of 7200 gives 2, and 5400 gives 1.
    /// </summary>
    public string GetButtonLabel() =>
        multiplier.canWatchMore
            ? data.localizedWatchAdButton.FormatLocalized(multiplier.videoAdMultiplierData.duration / 3600)
            : data.localizedCloseDialogText;

    protected override void HandleClosePress()
    {
        // Sent here, so that each way of closing that passes through this method is reported.
        content.ReportVideo(UIEventTypes.VIDEO_AD_WINDOW_CLOSED, UIEventRewardTypes.MULTIPLIER);
        base.HandleClosePress();
    }

    /// <summary>
    /// A running multiplier is asked first, so its title stands even when no further video can be
    /// added.
    /// </summary>
    private string GetTitle() =>
        multiplier.isActive ? data.localizedAltTitle
        : multiplier.canWatchMore ? data.localizedTitle
        : data.localizedMaxTimeReachedTitleText;

    private IGenericDialogSection AddInfo()
    {
        var section = AddSection<VideoAdPromptDialogInfoSection, VideoAdPromptDialogInfoSectionData>();
        section.Init(data, multiplier);
        return section;
    }

    private IGenericDialogSection AddProgress()
    {
        var section = AddSection<VideoAdPromptDialogProgressSection, VideoAdPromptDialogProgressSectionData>();
        // With isVideoAdReady fixed to true, the section chooses only between the texts for the
        // longest time and for another video.
        section.Init(data, multiplier, isVideoAdReady: true, tooCloseToMaxTime: !multiplier.canWatchMore);
        return section;
    }

    private IGenericDialogSection AddWatchButton(Action onWatch)
    {
        var section = AddSection<WatchAdButtonSection, WatchAdButtonSectionData>();
        section.Init(GetButtonLabel(), services, onWatch, data.watchVideoAdButtonPadding);
        // The confirming sound is added beside onWatch, which was handed to the section's Init.
        section.onPress += () => services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        return section;
    }
}
