using System.Collections;
using System.Numerics;
using Tessaro.Engine;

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
        Init(services, spacing: 12, closeOnUnderlayPress: false);

        var title = services.viewDataManager.Get<TitleNewsDialogData>().titleNewsTitleHeaderText;
        fullScreenStaticHeaderTitle.Text = title;
        if (isFullScreen)
            AddSpacer(56);
        else
            AddTitle(title, hasCloseButton: true);
        foreach (var (index, body) in bodies.Take(isFullScreen ? bodies.Count : 1).Index())
            AddItem(body, index);
        AddSpacer(14);
        FinalizeSections();
        layerables.Add(headerLayerables);
        if (isFullScreen)
            scroller.Init(services.globalUpdateManager);
    }

    public override IEnumerator TransitionIn() => fullScreenMode ? Slide(from: 1, to: 0) : base.TransitionIn();

    public override IEnumerator TransitionOut() => fullScreenMode ? Slide(from: 0, to: 1) : base.TransitionOut();

    public void OpenExternalLink(Uri url, int newsIndex)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        UIEvent.Send(
            UIEventTypes.TITLE_NEWS_LINK_CLICK,
            $"_{PlayfabTitleNewsManager.GetInternalTitleNewsId(news[newsIndex])}",
            "link"
        );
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

    private void AddItem(TitleNewsDialogBodyJsonData body, int index)
    {
        var paperWidth = fullScreenMode ? FullScreenPaperWidth : PopUpPaperWidth;
        AddSection<TitleNewsDialogMainSection, TitleNewsDialogMainSectionData>().Init(body, paperWidth, FitToSections);
        if (Stage.Get<InfoPages>().Resolve(body.buttonURL) is { } link)
            AddSection<TitleNewsDialogButtonSection, TitleNewsDialogButtonSectionData>()
                .Init(body.buttonLabelText, () => OpenExternalLink(link, index));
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
