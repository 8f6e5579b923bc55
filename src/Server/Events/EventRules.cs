namespace Vantor.Server;

/// <summary>Who may enter an event, what counts in it, and its prizes, which are paid once.</summary>
internal sealed class EventRules : IServerFeature
{
    private const string Alley = VantorLoadUtility.MAIN_GAME_CONTENT_ID;

    /// <summary>The game's clock is a little behind the server's, and its start takes a moment.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromMinutes(1);

    private FeatureRegistry server = null!;

    private EventDesk Desk => server.Events;

    public void Register(FeatureRegistry server)
    {
        this.server = server;
        server.KeptFields.Add(nameof(VantorEventSavedData.activeMilestoneIndex), nameof(VantorEventSavedData.collectionProgress));
        server.BeforeContentBegins += Admit;
        server.ModelMade += CountScore;
        server.Rules.Add<VantorEventCompleteMilestoneAction>(CompleteMilestone);
        server.Rules.Add<VantorEventClaimRewardAction>(Claim);
    }

    private void Admit(Player player, string contentId, DateTime now)
    {
        if (!server.Content.GetRecords(contentId).GetData<VantorContentData>(contentId).isEvent)
            return;

        var round = Desk.Schedule.Has(contentId) ? Desk.RoundOf(player, contentId, now) : null;
        var isAheadOfTime = Desk.VisitOf(player, contentId)?.Round.Start > now; // until the next sign-in sets it right
        if (round is null || !round.RunsAt(now) || isAheadOfTime)
            throw RefusedException.InvalidActions($"The event {contentId} isn't running");
        if (Desk.VisitOf(player, contentId)?.Round.Id != round.Id && !HasCompleted(player, round.RequiredEpisodeId))
            throw RefusedException.InvalidActions($"The event {contentId} opens after {round.RequiredEpisodeId}");

        Desk.Enter(player, round);
    }

    private bool HasCompleted(Player player, string episodeId)
    {
        var alley = server.Content.GetRecords(Alley).GetData<VantorContentData>(Alley);
        var saved = (ContentSavedData)alley.CreateSavedData();
        saved.Load(Alley, player.State.ToSave(Alley, server.KeptFields));
        return saved.playthroughAmounts.ElementAtOrDefault(alley.GetFirstSeasonIndex(episodeId, 0, 0)) > 0;
    }

    private void CountScore(SeasonReplay game)
    {
        if (!Desk.Schedule.Has(game.ContentId))
            return;

        var currency = game.Currencies.GetCurrency(Desk.Schedule.DataOf(game.ContentId).milestoneCurrencyId);
        currency.onCurrencyChanged += (_, _, _, gain) =>
        {
            if (gain > 0 && OpenVisit(game) is { } visit)
                Desk.Store(game.Player, visit with { Score = Amounts.Finite(visit.Score + gain) });
        };
    }

    private void CompleteMilestone(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (game.Content.vantorEvent?.milestoneTrack is not { activeMilestone: { } milestone } track)
            return;
        if (milestone.index != action.Int("activeIndex") || milestone.normalizedProgress < GoalRules.NearlyReached)
            return;

        new VantorEventCompleteMilestoneAction(milestone.index, track, game.Clock).Do();
        if (OpenVisit(game) is { } visit)
            Desk.Store(
                game.Player,
                visit with
                {
                    Milestones = milestone.displayIndex,
                    Won = [.. EventPrizes.Of(server, visit).Take(milestone.displayIndex)],
                }
            );
    }

    /// <summary>Goes by the action's time: the last batch may arrive long after the end, from a device that slept.</summary>
    private EventVisit? OpenVisit(SeasonReplay game) =>
        Desk.VisitOf(game.Player, game.ContentId) is { } visit && game.Clock.now < visit.Round.End + Grace ? visit : null;

    private void Claim(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (game.ContentId != Alley)
            throw RefusedException.InvalidActions("Prizes are collected in the alley");

        Desk.SettleEnded(replay.Player, replay.Now);
        if (!action.Flag("byPassEventReward") && Desk.TakeUnpaid(replay.Player, action.Text("contentId")) is { } visit)
            new VantorEventClaimRewardAction(
                EventPrizes.Of(server, visit, hasEnded: true),
                null,
                game.Currencies,
                game.Clock,
                game.UserData
            ).Do();
        Desk.RaiseClaimed(replay, action);
    }
}
