using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells the player something that is no error, as soon as the game stands.</summary>
public sealed partial class Loader
{
    private readonly Queue<(LocalizableString Title, LocalizableString Message)> notices = [];

    public void ShowNotice(LocalizableString title, LocalizableString message)
    {
        notices.Enqueue((title, message));
        if (IsInGame && HasScreens)
            ShowWaitingNotices();
    }

    /// <summary>What became of the player's save when something was wrong with its files.</summary>
    public void ShowNotice(SaveRecovery recovery)
    {
        if (recovery is SaveRecovery.FoundAgain)
            ShowNotice(new("Recovery.foundAgain.title"), new("Recovery.foundAgain.body"));
        else if (recovery is SaveRecovery.BackToCopy)
            ShowNotice(new("Recovery.backToCopy.title"), new("Recovery.backToCopy.body"));
        else if (recovery is SaveRecovery.NewGame)
            ShowNotice(new("Recovery.newGame.title"), new("Recovery.newGame.body"));
    }

    private void ShowWaitingNotices()
    {
        while (notices.TryDequeue(out var notice))
            Screens.screenController.ShowNotice(notice.Title, notice.Message);
    }
}
