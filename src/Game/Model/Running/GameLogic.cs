using Tessaro.Engine;

namespace Vantor;

public delegate void OnContentLoadHandler(string contentId);

/// <summary>
/// Runs the game from the moment at which all services exist until the next restart: loads the player's content through the
/// server, plays it, and settles the time whenever the player comes back.
/// </summary>
public sealed partial class GameLogic(GameServices services, IGameScreens screens, double idleStateTimePeriod)
{
    private VantorContentData? contentData;

    /// <summary>The game can't go on from here and has to start again.</summary>
    public Action? onHardReset { get; set; }

    public VantorContent? content { get; private set; }

    public bool isDataLoaded => content is not null;

    public bool IsInEvent()
    {
        if (services.dataManager.HasData<VantorContentData>(services.userData.contentId))
            return services.dataManager.GetData<VantorContentData>(services.userData.contentId).isEvent;

        Log.Error("IsInEvent method called but Vantor Content Data was missing");
        return false;
    }

    public void Cleanup()
    {
        screens.Cleanup();
        clockWatch.Stop();
        Stage.Current.Stepping -= NoticeSleep;
        services.actionManager.onResponsesProcessed -= BeginContentAfterReply;
        services.actionManager.onQueueSent -= HandleBeginContentSent;
        services.actionManager.onQueueSent -= NotePresence;
        services.actionManager.onResponsesProcessed -= HandleBeginContentReply;
        services.actionManager.onServerGoalCorrection -= HandleGoalCorrection;
        content?.UnloadContent();
        content = null;
        contentData = null;
        backgroundTimestamp = null;
        isWelcomingBack = hasScreens = isReady = false;
    }

    private void HandleGoalCorrection(string id, int slotIndex, int goalIndex, double value) =>
        content?.currentEpisode?.ApplyServerCorrection(id, slotIndex, goalIndex, value);
}
