namespace Vantor;

/// <summary>Plays a breakpoint's effect over the scheme that reached it.</summary>
public sealed class SchemeBreakpointPresentation : LivingPresentation
{
    private readonly ScreenController screenController;
    private readonly IBusiness scheme;

    /// <summary>Null if the scheme's bonuses only pay, and make nothing stronger.</summary>
    private readonly ModifierData? modifierData;

    private readonly int currentBreakpointLevel;

    /// <summary>Stores the current level, because the scheme may reach further ones before the effect plays.</summary>
    public SchemeBreakpointPresentation(
        ScreenServices services,
        ScreenController screenController,
        ISeason season,
        IBusiness scheme
    )
        : base(services)
    {
        this.screenController = screenController;
        this.scheme = scheme;
        modifierData = season
            .seasonData.businessSeasonDatas.First(entry => entry.businessId == scheme.businessData.id)
            .modifierDatas.FirstOrDefault();
        currentBreakpointLevel = scheme.businessSavedData.breakpointLevel;
    }

    public override PresentationType presentationType => PresentationType.SchemeBreakpoint;

    protected override void Begin()
    {
        var container = screenController.GetScheme(scheme.businessData.id);
        lifetime.Follow(container, nameof(container.onSchemeHidden), Complete);
        if (modifierData is not null && container.modifierEffectContainer.Object.IsActive)
            ShowEffect(container, modifierData);
        else
            Complete(); // the player wouldn't see it
    }

    private void ShowEffect(SchemeContainerView container, ModifierData modifierData)
    {
        var effect = lifetime.AddView<SchemeBreakpointEffectView>(services, container.modifierEffectContainer);
        effect.Init(modifierData, currentBreakpointLevel, services.viewDataManager);
        lifetime.Layer(services.layerManager, effect, container.effectLayer, container.effectLayer);
        effect.onComplete += Complete;
    }
}
