namespace Vantor.Server;

/// <summary>Goals count on the server as they do in the game, and each pays once.</summary>
internal sealed class GoalRules : IServerFeature
{
    /// <summary>The server adds up the same amounts in other portions, so its sum may be a hair below the game's.</summary>
    public const float NearlyReached = 0.99999f;

    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(
            SeasonSavedData.GOAL_SLOT_INDEX,
            SeasonSavedData.GOAL_INDEX,
            SeasonSavedData.GOAL_PROGRESSION,
            SeasonSavedData.GOAL_TARGET_PROGRESSION
        );

        server.Rules.Add<CreateGoalAction>((replay, action) => Start(replay.Game, action));
        server.Rules.Add<VantorClaimGoalAction>(Claim);
        server.Rules.Refuse<ClaimGoalAction>();
    }

    /// <returns>The action's goal, which is running from now on; null unless it is its slot's live one.</returns>
    private static IGoal? Start(SeasonReplay game, SentAction action)
    {
        var slot = action.Int("slotIndex");
        if (game.Season.goals.ElementAtOrDefault(slot) is not { } goal || goal.goalData.id != action.Text("goalId"))
            return null;

        game.StartGoal(slot);
        return goal;
    }

    private static void Claim(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (Start(game, action) is not { } goal || !(goal.canClaim || goal.normalizedProgress >= NearlyReached))
            return;

        var rewardId = goal.goalData.rewardId;
        var results =
            !string.IsNullOrEmpty(rewardId) && game.Rewards.GetReward(rewardId) is VantorGachaReward crate
                ? replay.Draw(crate, action.ClaimedRewards())
                : [];
        new VantorClaimGoalAction(game.Season, goal, game.Currencies, game.Rewards, game.Clock, results).Do();
        game.Season.CreateGoal(goal.goalSequenceSavedData.slotIndex);
    }
}
