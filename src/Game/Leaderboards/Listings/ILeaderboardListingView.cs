namespace Vantor;

/// <summary>A row of a leaderboard's list. It is hidden while it is scrolled out of sight.</summary>
public interface ILeaderboardListingView : IView, IHideable
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }
}
