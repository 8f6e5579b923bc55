namespace Vantor;

/// <summary>The start-up step of the reminders.</summary>
public sealed partial class Loader
{
    /// <summary>Does nothing: the reminders ask for their permission themselves, when they are loaded.</summary>
    public void UpdateLocalNotificationsPermissions() { }

    private void LoadReminders(Action next)
    {
        var reminders = Screens.localNotificationsManager;
        lifetime.OnEnd(reminders.Cleanup);
        lifetime.Follow(this, nameof(onGameCreated), (GameLogic game) =>
        {
            game.onAfterContentLoad += _ =>
            {
                if (game.content is { } content)
                    reminders.LoadContext(content, Services.currencyManager, Services.rewardManager, Services.dataManager);
            };
            game.onPause += reminders.ToggleLocalNotifications;
        });
        reminders.Load(Services.timerService, Library.Require<LocalNotificationsLookupConfig>(), _ => next());
    }
}
