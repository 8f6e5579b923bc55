using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The newest item in a pop-up, or all items in a list that fills the screen.</summary>
public sealed class TitleNewsDialog : GenericDialog
{
    private const float SlideSeconds = 0.25f;
    private const float PopUpPaperWidth = 564;
    private const float FullScreenPaperWidth = 672;

    [Authored]
    private SceneObject fullScreenModeBG = null!;

    [Authored]
    private SceneObject fullScreenStaticHeader = null!;

    [Authored]
    private Label fullScreenStaticHeaderTitle = null!;

    [Authored]
    private TzoButton fullScreenCloseButton = null!;

    [Authored]
    private AdvancedLayoutGroup fullScreenSectionLayout = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private LayerableComponentSet headerLayerables = new();

    private IReadOnlyList<HostedNewsItem> news = [];
    private bool fullScreenMode;

    public void Init(
        ScreenServices services,
        IReadOnlyList<HostedNewsItem> titleNewsResults,
        IReadOnlyList<TitleNewsDialogBodyJsonData> bodies,
        bool isFullScreen
    )
    {
        news = titleNewsResults;
        SetupDialogForScreenMode(isFullScreen);
        Init(services, spacing: 12, closeOnUnderlayPress: true);

        var data = services.viewDataManager.Get<TitleNewsDialogData>();
        fullScreenStaticHeaderTitle.Text = data.titleNewsTitleHeaderText;
        if (isFullScreen)
            AddSpacer(56);
        else
            AddPopUpTitle(data);
        foreach (var (index, body) in bodies.Take(isFullScreen ? bodies.Count : 1).Index())
            AddItem(body, index);
        AddSpacer(14);
        FinalizeSections();
        layerables.Add(headerLayerables);
        if (!isFullScreen)
            return;

        scroller.Init(services.globalUpdateManager);
        AutoScrollToFirstNews();
    }

    /// <summary>A picture has come or failed, and one that failed gives up its room. The reader's place is left alone.</summary>
    public void HandlerImageLoaded() => FitToSections();

    public void AutoScrollToFirstNews() => scroller.SnapToTarget(CustomScroller.SnapTarget.Top);

    public override IEnumerator TransitionIn() => fullScreenMode ? Transition(Slide(from: 1, to: 0)) : base.TransitionIn();

    public override IEnumerator TransitionOut() => fullScreenMode ? Transition(Slide(from: 0, to: 1)) : base.TransitionOut();

    public void OpenExternalLink(Uri url, int newsIndex)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        Log.Info("[TitleNewsDialog] Trackwell: newsLinkClicked");
        UIEvent.Send(
            UIEventTypes.TITLE_NEWS_LINK_CLICK,
            $"_{PlayfabTitleNewsManager.GetInternalTitleNewsId(news[newsIndex])}",
            "link"
        );
        Log.Info($"[TitleNewsDialog] Show URL: {url}");
        Stage.Get<Device>().OpenPage(url.AbsoluteUri);
    }

    protected override void FitToSections()
    {
        if (fullScreenMode)
            sectionLayout.ForceUpdateContents();
        else
            base.FitToSections();
    }

    private void SetupDialogForScreenMode(bool isFullScreen)
    {
        fullScreenMode = fullScreenModeBG.IsActiveSelf = fullScreenStaticHeader.IsActiveSelf = isFullScreen;
        if (!isFullScreen)
            return;

        panel!.Object.IsActiveSelf = false;
        sectionLayout = fullScreenSectionLayout;
        fullScreenCloseButton.onClick += HandleClosePress;
        (Transform.AnchorMin, Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        (Transform.SizeDelta, Transform.Offset) = (Vector2.Zero, Vector2.Zero);
    }

    private void AddPopUpTitle(TitleNewsDialogData data)
    {
        var title = AddSection<TitleNewsDialogTitleSection>();
        title.Init(data.titleNewsTitleHeaderText, data.titleNewsTitleHeaderColor);
        title.onHandleXButtonPressed += HandleClosePress;
    }

    private void AddItem(TitleNewsDialogBodyJsonData body, int index)
    {
        var paperWidth = fullScreenMode ? FullScreenPaperWidth : PopUpPaperWidth;
        AddSection<TitleNewsDialogMainSection>().Init(body, paperWidth, HandlerImageLoaded);
        if (Stage.Get<InfoPages>().Resolve(body.buttonURL) is not { } link)
            return;

        var button = AddSection<TitleNewsDialogButtonSection>();
        button.Init(body.buttonLabelText, link, index);
        button.onLinkButtonPressed += OpenExternalLink;
    }

    /// <summary>From and to are shares of the screen's height below its place.</summary>
    private IEnumerator Slide(float from, float to)
    {
        for (var time = 0f; time < SlideSeconds; time += Clock.Delta)
        {
            Transform.Offset = new Vector2(0, -Transform.Size.Y * float.Lerp(from, to, MathF.Sqrt(time / SlideSeconds)));
            yield return null;
        }

        Transform.Offset = new Vector2(0, -Transform.Size.Y * to);
    }
}

[Authored]
public sealed class TitleNewsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleNewsTitleHeaderText { get; private set; } = null!;

    [Authored]
    public Colour titleNewsTitleHeaderColor { get; private set; } = Colour.White;
}

/// <summary>The pop-up's ribbon and cross.</summary>
public sealed class TitleNewsDialogTitleSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleNewsTitleText = null!;

    [Authored]
    private TzoButton xButton = null!;

    public event Action? onHandleXButtonPressed;

    public void Init(string title, Colour colour)
    {
        (titleNewsTitleText.Text, titleNewsTitleText.Colour) = (title, colour);
        xButton.onClick += () => onHandleXButtonPressed?.Invoke();
    }
}

[Authored]
public sealed class TitleNewsDialogTitleSectionData : ViewDataTemplate;

/// <summary>The button below an item that has a link.</summary>
public sealed class TitleNewsDialogButtonSection : GenericDialogSectionBase
{
    [Authored]
    private TzoButton linkButton = null!;

    [Authored]
    private Label linkButtonLabel = null!;

    /// <summary>With the link's address, and the index of its item.</summary>
    public event Action<Uri, int>? onLinkButtonPressed;

    /// <param name="label">Empty keeps the authored one.</param>
    public void Init(string label, Uri url, int newsIndex)
    {
        if (label.Length > 0)
            linkButtonLabel.Text = label;
        linkButton.onClick += () => onLinkButtonPressed?.Invoke(url, newsIndex);
    }
}

[Authored]
public sealed class TitleNewsDialogButtonSectionData : ViewDataTemplate;
