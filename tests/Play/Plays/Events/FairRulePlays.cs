using System.Security.Cryptography;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Services.PlayerID;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>What a changed game can't gain at the fair.</summary>
public static class FairRulePlays
{
    [Play("The server lets a player in only while the fair runs, only after the second season, and only once for each round")]
    public static void FairGate(Player player)
    {
        player.Load(Saves.BeforeFire);
        player.Connect();
        var round = Fair.RoundAt(player.Server, Player.StartTime.AddDays(20));
        Assert.False(Admits(player, round.Start));

        player.Load(Saves.Season3);
        player.Connect();
        Assert.False(Admits(player, round.Start.AddSeconds(-1)));
        Assert.False(Admits(player, round.End));
        Assert.True(Admits(player, round.Start));
        Assert.True(Admits(player, round.End.AddSeconds(-1)));

        Assert.True(Admits(player, Fair.NextStart(player.Server, round.End)));
        Assert.False(Admits(player, round.Start)); // the clock was set back
    }

    [Play("A milestone that isn't reached, one reached after the end, and a second claim pay nothing")]
    public static void FairCheats(Player player)
    {
        using var game = LongGame.Start(player, Saves.InEvent);
        var (services, track) = (game.Session.Services, TrackOf(game));
        var (won, end) = (track.activeMilestone!.index, player.FairRound().End);
        services.actionManager.QueueAction(new VantorEventCompleteMilestoneAction(won, track, services.timerService));
        game.LeaveFor(TimeSpan.Zero);
        Assert.Equal(won, TrackOf(game).activeMilestone!.index);

        player.Stage.Step((end.AddHours(1) - player.Stage.Clock.UtcNow).TotalSeconds);
        GiftAction.Give(player.Server, game.Session.Services, Fair.Tickets, 100_000);
        game.LeaveFor(TimeSpan.Zero);
        EventVisit visit = null!;
        player.Server.WithPlayer(kept => visit = player.Server.Game.Features.Events.UnpaidOf(kept).Single());
        Assert.Equal(won, visit.Milestones);
        Assert.True(visit.Score < 100_000);

        // The game claims all ten prizes, twice. Only the first is won, and it is 50 to 70 beer.
        Assert.Equal(1, won);
        services = game.Session.Services;
        var (beer, eggs) = (Amount(CurrencyIds.Beer), Amount(CurrencyIds.Eggs));
        var everything = EventPrizes.Of(player.Server.Game.Features, visit with { Milestones = 10 }, hasEnded: true);
        player.Server.ExpectCorrection();
        for (var claims = 0; claims < 2; claims++)
            services.actionManager.QueueAction(
                new VantorEventClaimRewardAction(
                    everything,
                    null,
                    services.currencyManager,
                    services.timerService,
                    services.userData
                )
            );
        game.LeaveFor(TimeSpan.Zero);
        Assert.InRange(Amount(CurrencyIds.Beer) - beer, 50, 70);
        Assert.Equal(eggs, Amount(CurrencyIds.Eggs));

        double Amount(string currencyId) => game.Session.Services.currencyManager.GetCurrencyAmount(currencyId);
    }

    [Play("A batch that comes ten days after the fair, and claims to be from its last second, brings no more than a visit then")]
    public static void FairIsOver(Player player)
    {
        var (visited, late) = (VisitInLastSecond(player, TimeSpan.Zero), VisitInLastSecond(player, TimeSpan.FromDays(10)));
        Assert.InRange(late.Cash, 1, 1.01 * visited.Cash);
        Assert.Equal(visited.Tickets, late.Tickets);

        var earnedAfterwards = VisitInLastSecond(player, TimeSpan.FromDays(10), collectsNow: true);
        Assert.True(earnedAfterwards.Cash > late.Cash && earnedAfterwards.Tickets < late.Tickets);
    }

    /// <summary>Each autopilot collects a million times. The cash finishes goals, which pay the fair's tickets.</summary>
    /// <param name="collectsNow">only the goals claim to be from the last second</param>
    private static (double Cash, double Tickets) VisitInLastSecond(Player player, TimeSpan delay, bool collectsNow = false)
    {
        using var game = LongGame.Start(player, Saves.InEvent);
        var (end, device) = (player.FairRound().End, PlayerID.GetPlayerID());
        var (lastSecond, now) = (UnixTime.ToMilliseconds(end) - 1000, end.AddSeconds(-1) + delay);
        var season = game.Session.Episode!;
        var collected =
            from scheme in season.businesses
            where scheme.businessSavedData.isAutomated
            select ChangedAction(
                nameof(VantorCollectFromBusinessAction),
                new
                {
                    businessId = scheme.businessData.id,
                    timestamp = collectsNow ? UnixTime.ToMilliseconds(now) : lastSecond,
                    count = 1_000_000,
                    skipTimeCheck = false,
                }
            );
        var claimed =
            from goal in season.goals
            select ChangedAction(
                nameof(VantorClaimGoalAction),
                new
                {
                    goalId = goal.goalData.id,
                    goal.goalSequenceSavedData.slotIndex,
                    timestamp = lastSecond,
                    rewards = new { },
                }
            );
        var fields = new Dictionary<string, string>
        {
            ["platformId"] = device,
            ["sessionKey"] = game.Session.Services.userData.sessionKey,
            ["token"] = "late",
            ["actions"] = JsonSerializer.Serialize(collected.Concat(claimed)),
            ["userDelta"] = "{}",
            ["checksum"] = Convert.ToBase64String(SHA1.HashData([])),
        };
        var reply = player.Server.Game.Answer("service/saveUser", fields, now);
        Assert.NotNull(reply["results"]);

        var (cash, tickets) = (0d, 0d);
        player.Server.WithPlayer(kept =>
        {
            cash = kept.State.ReadNumber($"{Fair.ContentId}.{CurrencyIds.Cash}.amount");
            tickets = player.Server.Game.Features.Events.VisitOf(kept, Fair.ContentId)!.Score;
        });
        return (cash, tickets);
    }

    private static object ChangedAction(string name, object data) => new { name, data };

    private static MilestoneTrack TrackOf(LongGame game) => game.Session.Logic.content!.vantorEvent!.milestoneTrack;

    private static bool Admits(Player player, DateTime time)
    {
        try
        {
            player.Server.WithPlayer(kept => player.Server.Game.Features.RaiseBeforeContentBegins(kept, Fair.ContentId, time));
            return true;
        }
        catch (RefusedException)
        {
            return false;
        }
    }
}
