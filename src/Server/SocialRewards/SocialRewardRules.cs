namespace Vantor.Server;

/// <summary>Following one of the game's pages pays once.</summary>
internal sealed class SocialRewardRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add("claimed");
        server.Rules.Add<ClaimSocialRewardAction>(Claim);
    }

    private static void Claim(BatchReplay replay, SentAction action)
    {
        var (game, id) = (replay.Game, action.Text("socialRewardId"));
        if (game.UserData.GetSocialRewardClaimed(id))
            return;

        game.UserData.SetSocialRewardClaimed(id);
        var reward = game.Rewards.GetReward(game.Records.GetData<SocialRewardData>(id).rewardId);
        game.Rewards.ClaimReward(
            reward.rewardData.id,
            results => Payouts.Credit(game.Currencies, reward, results, []),
            game.Rewards.SeedOf(id, game.Clock.GetUnixTimeStampInMilliseconds())
        );
    }
}
