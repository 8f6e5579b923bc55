using System.Collections;
using Tessaro.Engine;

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
        var header = AddSection<DumpsterFirePromptDialogHeader, DumpsterFirePromptDialogHeaderData>(headerLayerables);
        header.Init(services.viewDataManager.Get<DumpsterFirePromptDialogHeaderData>(), seasonIndex, canAscend);
    }

    /// <param name="tutorialSet">Gets all that the section draws, so that a tutorial can lift it.</param>
    protected TSection AddSection<TSection, TData>(LayerableComponentSet tutorialSet)
        where TSection : class, IGenericDialogSection
        where TData : class, IViewData
    {
        var section = AddSection<TSection, TData>();
        tutorialSet.Add(section.layerableElements);
        tutorialSet.Add(section.layerableText);
        return section;
    }

    protected void AddPower(bool forFTUE, bool showInfoButton, VantorCurrency? card) =>
        AddSection<DumpsterFirePromptDialogProgressBarSection, DumpsterFirePromptDialogProgressBarSectionData>()
            .Init(forFTUE, showInfoButton, card, services);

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
