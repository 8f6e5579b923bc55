using Tessaro.Engine;

namespace Vantor.Play;

public static class RemindersPlay
{
    private const string NextScheme = "Wendel has an idea";

    [Play("A minimised game reminds of the next scheme when it can be paid for, and withdraws its reminders at the return")]
    public static void Reminders(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(player.Season.seasonData.startCurrencyId, 0);
        var (reminders, desktop) = (player.Stage.Get<Notifications>(), player.Stage.Get<Device>());
        var scheme = player.Season.businesses.First(next =>
            next.MeetsBuyUnlockRequirements() && !next.businessSavedData.isPurchased
        );

        player.Minimise(TimeUntilDue() * 0.5);
        player.Wait(1);
        Assert.DoesNotContain(desktop.ShownNotifications, shown => shown.Title == NextScheme);
        Assert.True(player.AmountOf(CurrencyIds.Cash) < scheme.costToBuy);
        Assert.Empty(reminders.Waiting);

        player.Minimise(TimeUntilDue() + TimeSpan.FromSeconds(2));
        Assert.Single(desktop.ShownNotifications, shown => shown.Title == NextScheme);
        player.WaitUntil(() => player.AmountOf(CurrencyIds.Cash) >= scheme.costToBuy, "cash for the scheme");

        TimeSpan TimeUntilDue()
        {
            player.Stage.Get<AppState>().SetPaused(true);
            return reminders.Waiting.Single(reminder => reminder.Title == NextScheme).Due - player.Stage.Clock.UtcNow;
        }
    }

    [Play("After a reminder there is enough cash, also for a player who comes back after a video's bonus has run out")]
    public static void RemindersAfterBonus(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.videoAdsManager.videoAdMultiplier!.AddTime(AdMultiplierAwardReason.AdViewed);
        player.LetPass(TimeSpan.FromHours(4) - TimeSpan.FromMinutes(2));
        player.SetAmount(CurrencyIds.Cash, 0);
        var scheme = player.Season.businesses.First(next =>
            next.MeetsBuyUnlockRequirements() && !next.businessSavedData.isPurchased
        );

        player.Stage.Get<AppState>().SetPaused(true);
        var due = player.Stage.Get<Notifications>().Waiting.Single(reminder => reminder.Title == NextScheme).Due;
        player.Minimise(due - player.Stage.Clock.UtcNow + TimeSpan.FromSeconds(30));
        player.WaitUntil(() => player.AmountOf(CurrencyIds.Cash) >= scheme.costToBuy, "cash for the scheme");
    }

    [Play("The free crate and the end of the video's bonus are announced at their times")]
    public static void TimedReminders(Player player)
    {
        player.Start(Saves.Season3);
        var (content, now) = (
            player.Services.screenController.content,
            player.Services.timerService.GetUnixTimeStampInMilliseconds()
        );
        var saved = content.vantorContentSavedData;
        var before = (saved.timerGachaLastOpenedTime, saved.adMultiplierEndTime);
        saved.SetLastOpenedTime(now - 3_600_000);
        saved.SetVideoAdMultiplierTime(now + 602_999);

        player.Services.localNotificationsManager.PrepareLocalNotifications();
        var delays = player
            .Stage.Get<Notifications>()
            .Waiting.ToDictionary(next => next.Title, next => next.Due - player.Stage.Clock.UtcNow);
        Assert.Equal(TimeSpan.FromHours(3), delays["Lunch is here"]);
        Assert.Equal(TimeSpan.FromSeconds(602), delays["The television is off"]);

        saved.SetLastOpenedTime(before.timerGachaLastOpenedTime); // the server knows nothing of the change
        saved.SetVideoAdMultiplierTime(before.adMultiplierEndTime);
    }
}
