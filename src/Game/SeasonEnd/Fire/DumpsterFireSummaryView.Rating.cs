using Tessaro.Engine;

namespace Vantor;

/// <summary>Before some seasons the game asks for a rating.</summary>
public sealed partial class DumpsterFireSummaryView
{
    /// <summary>
    /// The content has already moved on to the next season, so that one is checked. A configured id counts in every round.
    /// </summary>
    private bool IsRatingSeason()
    {
        var content = services.screenController.content;
        if (content.currentEpisode?.seasonData.id is not { } next)
        {
            Log.Error("The ratings dialog was not able to be checked because the current episode ID was null. ");
            return false;
        }

        var triggerIds = services.vantorConfig.ratingsDialogTriggerIds;
        if (triggerIds.Count == 0)
            Log.Info("The ratings dialog was not able to be checked because the trigger IDs were not set in the Vantor Config.");
        return triggerIds.Any(id =>
            content.TryGetEpisodePlaythroughSeasonPair(id, out var rounds) && rounds.Any(round => round.seasonDataId == next)
        );
    }

    private void AskForRating(Action then)
    {
        if (!InAppReviewUtility.FireInAppReviewSequence(then, ShowOwnDialog))
            ShowOwnDialog();

        void ShowOwnDialog() => services.ShowRateAppDialog(then, closesOnReturn: true);
    }
}
