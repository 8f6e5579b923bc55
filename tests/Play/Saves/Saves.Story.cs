namespace Vantor.Play;

public static partial class Saves
{
    private const string FirstFireTutorial = "Episode1Seq106";

    internal static IEnumerable<IPlotpointSequenceData> ScenesOf(Loader game)
    {
        var (season, records) = (game.Episode!, game.Services.dataManager);
        return season.HasPlotpointSequences()
            ? records
                .GetData<PlotpointSequenceControllerData>(season.episodeData.plotpointSequenceControllerId)
                .sequenceIds.Select(records.GetData<IPlotpointSequenceData>)
            : [];
    }

    /// <summary>All but the scenes of the fire count as seen, and what the tutorials switch on is on.</summary>
    private static void MarkStoryAsSeen(LongGame game)
    {
        var (services, content) = (game.Session.Services, game.Session.Logic.content!);
        foreach (
            var scene in ScenesOf(game.Session)
                .Where(scene => scene.triggerType != PlotpointTrigger.AscensionAvailable && scene.id != FirstFireTutorial)
        )
            services.actionManager.QueueAction(
                new SetPlotpointAsViewedAction(services.timerService, scene.id, services.userData)
            );

        services.actionManager.QueueAction(new EnableAutomationAction(true, services.timerService, content));
        if (game.SeasonNumber > 1)
            services.actionManager.QueueAction(
                new EnableTimerGachaAction(true, services.timerService, content, shouldPreserveIncrementingProductData: true)
            );
    }
}
