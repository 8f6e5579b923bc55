using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The way back to a clean state, and the end of the game.</summary>
public sealed partial class Loader
{
    private const float SecondsBeforeRestart = 1;
    private const float SecondsOfClick = 0.2f;

    private bool hasBatchFailed;
    private bool isDiskFull;

    public bool HasEnded { get; private set; }

    /// <summary>Whether the game is on its way back to the title.</summary>
    public bool IsHardResetting { get; private set; }

    /// <summary>The server has everything that the player has done, or will never get it.</summary>
    public bool IsSaved =>
        HasEnded || hasBatchFailed || Services.actionManager is { IsProcessingRequest: false, HasUnsentActions: false };

    /// <summary>Sends at once what the server doesn't know yet. <see cref="IsSaved"/> tells when it has it.</summary>
    public void Save()
    {
        RepeatLostBatch();
        Services.actionManager.ForceProcessQueue(null);
    }

    /// <summary>
    /// Cleans everything up and starts again from the title. The server first gets what the player has done last, and while it
    /// is away, the game asks the player to try again. Stop the action queue before a reset that changes or erases the player:
    /// then nothing new is sent.
    /// </summary>
    public void HardReset()
    {
        if (HasEnded)
            return;

        Resolve<EventManager>().IsEventTitleScreenActive = true;
        MakePreloader();
        ShowSkinnedPreloader();
        sides?.Show(isAtFair: false); // the cover shows the alley
        if (IsHardResetting)
            return;

        IsHardResetting = true;
        Run(Restart());
    }

    /// <summary>Closes the game for good. What the server doesn't know yet is lost, as when the program is killed.</summary>
    public void End()
    {
        if (HasEnded)
            return;

        HasEnded = true;
        Unload();
        skinnedPreloader?.Destroy();
        sides?.Object.Destroy();
        Object.Destroy();
    }

    protected override void OnDestroyed() => Stage.Logged -= HandleLogCallback;

    /// <summary>Runs on this component, since the reset ends all tasks.</summary>
    private IEnumerator Restart()
    {
        yield return null; // in which a commercial pays that has just been closed
        if (HasScreens && IsInGame)
            Screens.screenController.OnRestart?.Invoke();

        var isRepeating = RepeatLostBatch();
        if (IsInGame && !IsSaved && (isRepeating || Services.actionManager.canProcessQueue))
            yield return SaveBeforeReset();
        if (HasScreens && IsInGame && Services.actionManager.HasLostBatch)
        {
            IsHardResetting = false; // the next click tries again, for a start would lose what the server doesn't have
            if (isDiskFull)
                ShowEmbeddedError(diskFullMessage, isFatal: true, BackendResponseError.None, diskFullTitle);
            else
                ShowEmbeddedError("", isFatal: true, BackendResponseError.NetworkError, "");
            yield break;
        }

        if (HasScreens)
            yield return new RealSeconds(SecondsOfClick); // the end of the game ends its sounds

        Unload();
        GC.Collect(); // nearly everything is garbage now, and the preloader hides the pause
        yield return new RealSeconds(SecondsBeforeRestart);

        IsHardResetting = false;
        lifetime = new Lifetime();
        stopwatch.Restart();
        RunSteps();
    }

    /// <summary>The line may be back by now.</summary>
    private bool RepeatLostBatch()
    {
        if (!IsInGame || !hasBatchFailed)
            return false;

        hasBatchFailed = !Services.actionManager.RepeatLostBatch();
        return !hasBatchFailed;
    }

    /// <summary>
    /// It ends when the server has answered, or the call has given up. What a scene holds back stays unsent, since the scene
    /// plays again.
    /// </summary>
    private IEnumerator SaveBeforeReset()
    {
        var actions = Services.actionManager;
        var isSent = !actions.canProcessQueue;
        if (!isSent)
            actions.ForceProcessQueue(_ => isSent = true);
        while ((!isSent || actions.IsProcessingRequest) && !hasBatchFailed)
            yield return null;
    }

    private void Unload()
    {
        Trackwell.Instance.deferSendingEvents = true; // an event that is sent names the player, who is about to be forgotten
        (IsInGame, hasBatchFailed) = (false, false);
        lifetime.End();
        AnalyticsUser.Reset();
        TaskManager.Reset();
    }
}
