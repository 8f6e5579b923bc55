namespace Vantor;

/// <summary>Plays a breakpoint's effect over the scheme that reached it.</summary>
public sealed class SchemeBreakpointPresentation : LivingPresentation
{
    private readonly ScreenController screenController;
    private readonly IBusiness scheme;
    private readonly ModifierData modifierData;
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
        modifierData = CustomerValue.ModifierOf(season, scheme);
        currentBreakpointLevel = scheme.businessSavedData.breakpointLevel;
    }

    public override PresentationType presentationType => PresentationType.SchemeBreakpoint;

    protected override void Begin()
    {
        var container = screenController.GetScheme(scheme.businessData.id);
        lifetime.Follow(container, nameof(container.onSchemeHidden), Complete);
        if (container.modifierEffectContainer.Object.IsActive)
            ShowEffect(container);
        else
            Complete(); // the player wouldn't see it
    }

    private void ShowEffect(SchemeContainerView container)
    {
        var effect = lifetime.AddView<SchemeBreakpointEffectView>(services, container.modifierEffectContainer);
        effect.Init(modifierData, currentBreakpointLevel, services.viewDataManager);
        lifetime.Layer(services.layerManager, effect, container.effectLayer, container.effectLayer);
        effect.onComplete += Complete;
        if (scheme.businessSavedData.breakpointLevel > currentBreakpointLevel)
            effect.Hurry(); // the next one is due already
    }
}
