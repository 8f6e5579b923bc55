using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play;

public static class FairScreenPlays
{
    [Play("The fair's screens have its colours, and the bar goes through the bonus milestones to its end", AlsoWide = true)]
    public static void FairScreens(Player player)
    {
        player.Start(Saves.InEvent);
        player.Wait(1);
        player.Shot("fair");
        foreach (var screen in new[] { "schemeCardsButton", "gangCardsButton", "storeButton" })
        {
            player.Tap(screen);
            player.Wait(1);
            player.Shot(screen);
        }

        // Milestones reached on another screen are celebrated on the way back.
        var track = player.Track();
        player.WinTickets([
            .. track.milestones.Take(7).Skip(track.activeMilestone!.index).Select(milestone => milestone.currencyRequired),
        ]);
        player.Tap("homeButton");
        player.WaitForBar("1/3");
        player.See("Bonus");
        player.WinTickets(2000, 2000, 2000);
        player.WaitForBar("Cleaned out!");
        player.Shot("complete");
    }

    [Play(
        "A prize at the fair is celebrated where the player sees it: no other page gets dark, and none is missed",
        AlsoWide = true
    )]
    public static void PrizeAfterPage(Player player)
    {
        player.Start(Saves.InEvent);
        player.CloseGreetings();
        foreach (var (page, way) in new[] { ("storeButton", "homeButton"), ("leaderboardButton", "cross") })
        {
            var next = ReachPrizeAtBonus(player);
            player.Tap(page);
            player.Wait(2);
            player.Shot(page);
            SeeNoCelebration(player);
            player.Tap(way);
            SeePrize(player, next);
        }

        // Escape asks whether to quit, also during a celebration. And the bar, which stays light, answers clicks.
        foreach (var open in new Action[] { player.Escape, () => player.Tap("leaderboardButton") })
        {
            var next = ReachPrizeAtBonus(player);
            player.WaitUntil(() => IsCelebrating(player), "the celebration");
            player.Wait(1);
            open();
            player.Wait(0.5f);
            player.Shot("dialog");
            Assert.Equal(1, player.Services.dialogManager.activeDialogCount);
            SeeNoCelebration(player);
            player.Escape();
            SeePrize(player, next);
        }
    }

    [Play("The yard of souvenirs stands above the schemes, and shows one for each card of the fair")]
    public static void Souvenirs(Player player)
    {
        player.Start(Saves.Season8);
        var yard = player.See<EventRewardView>();
        player.Wait(1);
        player.Shot("full");
        var window = player.Find("SchemeStackView/window").Transform.WorldBounds;
        var scheme = player.See<SchemeContainerView>().Transform.WorldBounds;
        Assert.Equal(window.Top, yard.Transform.WorldBounds.Top, 0.01f);
        Assert.True(scheme.Bottom >= window.Bottom);
        Assert.Equal(6, yard.Object.GetBelow<EventRewardPropView>().Count());

        // Takes the family moustache away, on both sides, to win it again.
        player.Server.WithPlayer(kept =>
        {
            foreach (var field in new[] { "amount", "isUnlocked", "upgradeLevel" })
                kept.State[$"Currency405.{field}"] = null;
        });
        player.KillAndRestart(TimeSpan.Zero);
        player.Wait(1);
        player.Shot("covered");
        Assert.False(player.Card(CardIds.Moustache).isUnlocked);
        player.Services.presentationManager.InitSchemeBreakpointPresentation(player.Season.businesses[0]);
        GiftAction.Give(player.Server, player.Services.game, CardIds.Moustache, 1);
        player.Wait(0.1f);
        player.Tap("storeButton"); // the new souvenir waits for the player's return
        player.Wait(2);
        player.Tap("homeButton");
        player.WaitUntil(
            () => player.Services.presentationManager.activePresentation is EventRewardUnlockPresentation,
            "the new souvenir"
        );
        player.Wait(0.8f);
        player.Shot("new");
        player.WaitUntil(() => player.Services.presentationManager.activePresentation is null, "the end of the show");
        Assert.Equal(6, player.See<EventRewardView>().Object.GetBelow<EventRewardPropView>().Count());

        player.Resize(960, 1280); // too low for the yard and a whole scheme
        player.KillAndRestart(TimeSpan.Zero);
        player.Wait(1);
        player.Shot("low-window");
        Assert.True(player.CanTap("animation/button"));
    }

    [Play("With the first scheme at the top of the list, the alley keeps its place while the player looks at the gang")]
    public static void SouvenirsOutOfSight(Player player)
    {
        player.Start(Saves.Rich);
        player.Wait(1);
        var scheme = player.See<SchemeContainerView>().Transform;
        player.Stage.Get<Input>().Wheel(player.Stage.Get<Screen>().Size / 2, new(0, -3));
        player.Wait(2); // until the list rests
        scheme.Parent!.LocalPosition -= new Vector3(0, 1, 0); // windows of some sizes round like this
        var place = scheme.Position;
        player.Shot("scrolled");
        player.Tap("gangCardsButton");
        player.See("The Gang");
        player.Wait(1);
        player.Tap("homeButton");
        player.Wait(1);
        Assert.Equal(place, scheme.Position);
    }

    [Play("The yard is guarded in the fourth season")]
    public static void SouvenirsLocked(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        player.SeeNo<EventRewardView>();
        CheatsPlays.Open(player, "tabTime");
        player.Tap("completeSeason/button");
        player.Escape();
        player.BurnSeason();
        player.CloseGreetings();
        player.Drag("scroller", new(0, -500));
        player.See("Souvenirs come here after season 4");
        player.Wait(3);
        player.Shot("locked");
    }

    [Play("A mock event runs through the bubble's states, is played, and ends with prizes")]
    public static void MockFair(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        CheatsPlays.Open(player, "tabTime");
        CheatsPlays.Enter(player, "preShowDateSecondsFromNow", "10");
        CheatsPlays.Enter(player, "startDateSecondsFromNow", "20");
        CheatsPlays.Enter(player, "endDateSecondsFromNow", "600");
        player.Tap("mockEvent/button");
        player.Escape();
        player.Wait(1);
        player.See("Soon");
        player.Shot("soon");
        player.Wait(12);
        Assert.Contains(player.Find("fairBubble").GetBelow<Label>(), label => label.Text is ['0', _, 's']);
        player.Shot("announced");
        player.WaitLongFor(() => !player.Sees("Soon"), "the start");

        // The list leaves out a fair that is closed to the player, so only one that closes under its bubble looks like this.
        player.See<EnterEventNotificationView>().UpdateState(ActiveEventData.EventState.Inaccessible); // until its next tick
        Assert.True(player.Sees("Season 2"));
        player.Shot("closed");
        player.Wait(1);

        player.EnterFair();
        player.WinTickets(150);
        player.Minimise(TimeSpan.FromMinutes(11));
        player.Tap("goHomeButton");
        player.WaitForAlley();
        var beer = player.AmountOf(CurrencyIds.Beer);
        player.OpenPrizes();
        player.CollectPrizes();
        Assert.True(player.AmountOf(CurrencyIds.Beer) >= beer + 50);
    }

    /// <summary>The scheme's bonus is shown first, so the prize has to wait a moment.</summary>
    /// <returns>What the bar shows once the prize has been celebrated.</returns>
    private static string ReachPrizeAtBonus(Player player)
    {
        var (track, next) = (player.Track(), player.Track().activeMilestone!);
        player.Services.presentationManager.InitSchemeBreakpointPresentation(player.Season.businesses[0]);
        player.WinTickets(next.currencyRequired - next.currencyProgression);
        player.Wait(0.1f);
        player.See($"/ {NumberFormatter.FormatDouble(track.activeMilestone!.currencyRequired)}");
        return $"{next.displayIndex + 1}/{track.milestoneCount}";
    }

    private static void SeePrize(Player player, string next)
    {
        Assert.False(player.Sees(next));
        player.WaitUntil(() => IsCelebrating(player), "the celebration");
        player.Wait(1.2f);
        Assert.True(IsCelebrating(player));
        player.Shot($"prize-{next[0]}");
        player.WaitForBar(next);
        player.Wait(1);
        SeeNoCelebration(player);
    }

    private static bool IsCelebrating(Player player) =>
        player.Services.presentationManager.activePresentation is VantorEventMilestoneCompletePresentation;

    private static void SeeNoCelebration(Player player) => Assert.False(IsCelebrating(player));
}
