using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The base of the dialog that asks before the fire, and of its version in the tutorial.</summary>
public abstract class DumpsterFirePromptDialogBase : GenericDialog
{
    private bool useInstantTransition;

    [Authored]
    public LayerableComponentSet upgradeLayerables { get; private set; } = new();

    [Authored]
    public LayerableComponentSet confirmLayerables { get; private set; } = new();

    public LayerableComponentSet headerLayerables { get; } = new("Header");

    public LayerableComponentSet imageSectionLayerables { get; } = new("Image");

    public override IEnumerator TransitionOut() =>
        useInstantTransition ? Array.Empty<object>().GetEnumerator() : base.TransitionOut();

    protected void AddHeader(int seasonIndex, bool canAscend)
    {
        var header = AddSection<DumpsterFirePromptDialogHeader>(headerLayerables);
        header.Init(services.viewDataManager.Get<DumpsterFirePromptDialogHeaderData>(), seasonIndex, canAscend);
    }

    /// <param name="tutorialSet">Gets all that the section draws, so that a tutorial can lift it.</param>
    protected T AddSection<T>(LayerableComponentSet tutorialSet)
        where T : class, IGenericDialogSection
    {
        var section = AddSection<T>();
        tutorialSet.Add(section.layerableElements);
        tutorialSet.Add(section.layerableText);
        return section;
    }

    /// <param name="forFTUE">Leaves no room for the upgrade button.</param>
    protected void AddPower(bool forFTUE, bool showInfoButton, VantorCurrency? card) =>
        AddSection<DumpsterFirePromptDialogProgressBarSection>().Init(forFTUE, showInfoButton, card, services);

    protected void Present()
    {
        FinalizeSections();
        services.audioController.PlaySFXSound(VantorAudioDataBase.DUMPSTERFIRE_POPUP);
    }

    /// <summary>The music stops, and the dialog will leave without a transition. A second press does nothing.</summary>
    protected void Confirm(Action? onConfirmed)
    {
        if (useInstantTransition)
            return;

        useInstantTransition = true;
        services.audioController.StopBackgroundMusic();
        services.audioController.PlaySFXSound(VantorAudioDataBase.SELECT_EPISODE_COMPLETE);
        onConfirmed?.Invoke();
    }
}

/// <summary>The season's number above the dialog, in flames once the season can end.</summary>
public sealed class DumpsterFirePromptDialogHeader : GenericDialogSectionBase
{
    [Authored]
    private Label seasonLabel = null!;

    [Authored]
    private SceneObject flames = null!;

    public void Init(DumpsterFirePromptDialogHeaderData headerData, int seasonIndex, bool canAscend)
    {
        var format = canAscend ? headerData.episodeCompleteLabelLocId : headerData.episodeLabelLocId;
        seasonLabel.Text = format.FormatLocalized(seasonIndex + 1);
        flames.IsActiveSelf = canAscend;
    }
}

[Authored]
public sealed class DumpsterFirePromptDialogHeaderData : ViewDataTemplate
{
    public LocalizableString episodeCompleteLabelLocId = null!;
    public LocalizableString episodeLabelLocId = null!;
}

/// <summary>How big the fire will be, which decides what it throws back.</summary>
public sealed class DumpsterFirePromptDialogProgressBarSection : GenericDialogSectionBase
{
    private const string Category = Economy.CATEGORY_ASCENSION_POWER;

    [Authored]
    private PowerProgressView powerView = null!;

    [Authored]
    private TzoButton moreInfoButton = null!;

    /// <summary>The height without room for the dialog's upgrade button.</summary>
    [Authored]
    private float firstTimeHeight;

    public void Init(bool forFTUE, bool showInfoButton, VantorCurrency? currency, ScreenServices services)
    {
        this.AdoptNestedViews(_layerableElements, _layerableText);
        if (forFTUE)
            height = firstTimeHeight;
        if (!showInfoButton)
            powerView.Transform.Offset = powerView.Transform.Offset with { X = 0 };
        moreInfoButton.Object.IsActiveSelf = showInfoButton;
        moreInfoButton.onClick += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
            services.ShowGangPerkInfo(Category, currency, showUpgradeButton: false);
        };
        if (services.GetPowerInfo(Category) is { } power)
            powerView.Init(Category, power, services);
    }
}

[Authored]
public sealed class DumpsterFirePromptDialogProgressBarSectionData : ViewDataTemplate;
