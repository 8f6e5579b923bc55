using Tessaro.Engine;

namespace Vantor;

/// <summary>A new offer pops up once, at the first of the moments that its record names. From then on it has a bubble.</summary>
public sealed partial class OfferManager
{
    private static readonly Dictionary<ScreenId, OfferDisplay> DisplaysOfScreens = new()
    {
        [ScreenId.Scheme] = OfferDisplay.HomeScreen,
        [ScreenId.SchemeCards] = OfferDisplay.SchemeScreen,
        [ScreenId.GangCards] = OfferDisplay.CharacterScreen,
        [ScreenId.Store] = OfferDisplay.StoreScreen,
        [ScreenId.DumpsterFire] = OfferDisplay.DumpsterFireScreen,
    };

    private readonly List<BaseOffer> queuedOfferDisplays = [];

    public void RemoveDisplay(BaseOffer offer) => queuedOfferDisplays.Remove(offer);

    /// <summary>Shows one offer at most; the others wait for the next such moment.</summary>
    public void CheckQueuedOfferDisplay(OfferDisplay display)
    {
        var due = queuedOfferDisplays.FindAll(offer => offer.offerData.displays.Contains(display));
        var counts =
            queuedOfferDisplays.Count == 0 ? "Nothing Queued" : $"Total:[{queuedOfferDisplays.Count}], Filtered:[{due.Count}]";
        Log.Info($"<b><color=white>On{display}Screen</color></b> {counts}");
        if (due is not [var first, ..])
            return;

        VantorPlayerPrefs.SetOfferViewed(first.offerData.id, true);
        screenController.ShowOfferDialog(first, isAsked: false);
        RemoveDisplay(first);
    }

    private void FollowDisplays(Episode episode)
    {
        season.Follow(screenController, nameof(screenController.OnScreenSwitched), HandleScreenSwitched);
        season.Follow(typeof(GameLogic), nameof(GameLogic.OnGameReady), () => CheckQueuedOfferDisplay(OfferDisplay.OnBoot));
        season.Follow(episode, nameof(episode.onClaimGoal), () =>
            CheckQueuedOfferDisplay(episode.CanAscend() ? OfferDisplay.EpisodeComplete : OfferDisplay.GoalComplete)
        );
        season.Follow(episode, nameof(episode.onEpisodeStartSequenceFinished), () =>
            CheckQueuedOfferDisplay(OfferDisplay.EpisodeStart)
        );
        FollowBreakpoints(episode, () => CheckQueuedOfferDisplay(OfferDisplay.BreakpointComplete));
    }

    private void HandleScreenSwitched(ScreenId screen)
    {
        if (DisplaysOfScreens.TryGetValue(screen, out var display))
            CheckQueuedOfferDisplay(display);
    }
}
