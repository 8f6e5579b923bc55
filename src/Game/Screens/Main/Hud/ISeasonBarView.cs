namespace Vantor;

/// <summary>Shows the season's progress and the button that ends the season.</summary>
public interface ISeasonBarView : IView
{
    event Action? onDumpsterFireStart;

    event Action<RewardResult[]>? onDumpsterFireRewardsReceived;

    event Action? onUpgradeDumpsterPowerOpenGangCards;

    ILayerable layerableElementsBG { get; }

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    void Init(ScreenServices services);

    void LoadSeason(VantorContent content);
}
