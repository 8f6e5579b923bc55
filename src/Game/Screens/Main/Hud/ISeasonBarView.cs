namespace Vantor;

/// <summary>How far the season is, and the way out of it.</summary>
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
