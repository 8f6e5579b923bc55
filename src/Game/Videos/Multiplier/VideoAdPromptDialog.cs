using Tessaro.Core;
using Tessaro.Engine;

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

        IGenericDialogSection[] sections =
        [
            AddTitle(GetTitle(), hasCloseButton: true, data.titleColor),
            AddSection<VideoAdPromptDialogImageSection>(),
            multiplier.isActive ? AddProgress() : AddInfo(),
            AddAnswer(onWatchAdButtonPressed),
        ];
        AddSpacer(12);
        FinalizeSections();
        foreach (var section in sections)
        {
            ftueLayerables.Add(section.layerableElements);
            ftueLayerables.Add(section.layerableText);
        }
    }

    public string GetButtonLabel() =>
        multiplier.canWatchMore
            ? data.localizedWatchAdButton.FormatLocalized(multiplier.videoAdMultiplierData.duration / 3600)
            : data.localizedCloseDialogText;

    protected override void HandleClosePress()
    {
        content.ReportVideo(UIEventTypes.VIDEO_AD_WINDOW_CLOSED, UIEventRewardTypes.MULTIPLIER);
        base.HandleClosePress();
    }

    private string GetTitle() =>
        multiplier.isActive ? data.localizedAltTitle
        : multiplier.canWatchMore ? data.localizedTitle
        : data.localizedMaxTimeReachedTitleText;

    private IGenericDialogSection AddInfo()
    {
        var section = AddSection<VideoAdPromptDialogInfoSection>();
        section.Init(data, multiplier);
        return section;
    }

    private IGenericDialogSection AddProgress()
    {
        var section = AddSection<VideoAdPromptDialogProgressSection>();
        section.Init(data, multiplier, isVideoAdReady: true, tooCloseToMaxTime: !multiplier.canWatchMore);
        return section;
    }

    /// <summary>Offers the next video, or with enough time saved up the way out.</summary>
    private GenericDialogButtonSingle AddAnswer(Action onWatch)
    {
        if (!multiplier.canWatchMore)
            return AddButton(GetButtonLabel(), GenericButtonColor.Green, HandleClosePress, data.watchVideoAdButtonPadding);

        var section = AddSection<WatchAdButtonSection>();
        section.Init(GetButtonLabel(), services, onWatch, data.watchVideoAdButtonPadding);
        section.onPress += () => services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        return section;
    }
}

/// <summary>The gang before its television.</summary>
public sealed class VideoAdPromptDialogImageSection : GenericDialogSectionBase;

[Authored]
public sealed class VideoAdPromptDialogImageSectionData : ViewDataTemplate;

/// <summary>The factor and the time that one video gives.</summary>
public sealed class VideoAdPromptDialogInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label progressText = null!;

    [Authored]
    private Label multiplierText = null!;

    [Authored]
    private Label watchAVideoText = null!;

    public void Init(VideoAdPromptDialogData dialogData, VideoAdMultiplier videoAdMultiplier)
    {
        multiplierText.Text = videoAdMultiplier.factorText;
        progressText.Text = TimeFormatter.TimeFormat(
            videoAdMultiplier.videoAdMultiplierData.duration * 1000,
            toMinExpression: true
        );
        watchAVideoText.Text = dialogData.localizedWatchAVideoText;
    }
}

[Authored]
public sealed class VideoAdPromptDialogInfoSectionData : ViewDataTemplate;

/// <summary>The time left, as a share of the most that can be saved up.</summary>
public sealed class VideoAdPromptDialogProgressSection : GenericDialogSectionBase
{
    [Authored]
    private Label progressText = null!;

    [Authored]
    private ProgressBar progressBar = null!;

    [Authored]
    private Label profitsDoubledText = null!;

    [Authored]
    private Label watchAnotherVideoText = null!;

    public void Init(
        VideoAdPromptDialogData dialogData,
        VideoAdMultiplier videoAdMultiplier,
        bool isVideoAdReady,
        bool tooCloseToMaxTime
    )
    {
        profitsDoubledText.Text = dialogData.localizedProfitsDoubledFor;
        watchAnotherVideoText.Text =
            !isVideoAdReady ? dialogData.localizedNoAdAvailableText
            : tooCloseToMaxTime ? dialogData.localizedMaxMultiplierTimeReachedText
            : dialogData.localizedWatchAnotherVideoText;
        lifetime.CountDown(
            progressText,
            () => videoAdMultiplier.remainingVideoAdMultiplierDuration,
            () => ShowShare(videoAdMultiplier)
        );
    }

    private void ShowShare(VideoAdMultiplier multiplier) =>
        progressBar.SetProgress(
            multiplier.remainingVideoAdMultiplierDuration / (multiplier.videoAdMultiplierData.maxDuration * 1000f)
        );
}

[Authored]
public sealed class VideoAdPromptDialogProgressSectionData : ViewDataTemplate;
