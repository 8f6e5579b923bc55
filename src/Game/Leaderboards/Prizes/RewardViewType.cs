namespace Vantor;

/// <summary>Where a bracket's prizes are shown, which decides the banners above them.</summary>
public enum RewardViewType
{
    PreEvent = 0,
    Collection = 1,
    FullListView = 2,
}
