using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>One prize of a leaderboard. It brings the names of its pictures, since the running content may not know it.</summary>
public sealed record LeaderboardRewardBracketsPrizeConfig(
    string currencyId,
    long amount,
    string rarityId,
    string assetName,
    string rewardType,
    bool newTag,
    string associatedSchemeCurrencyAssetName,
    string associatedSchemeCurrencyId
)
{
    public static LeaderboardRewardBracketsPrizeConfig Read(JsonElement prize)
    {
        return new(
            Name("currencyId"),
            prize.TryGetNatural(out var amount, "amount") ? amount : 0,
            Name("rarityId"),
            Name("assetName"),
            Name("rewardType"),
            prize.TryGetBool(out var isNew, "newTag") && isNew,
            Name("associatedSchemeCurrencyAssetName"),
            Name("associatedSchemeCurrencyId")
        );

        // Names become parts of paths, so anything but a plain word counts as missing.
        string Name(string key) => prize.TryGetString(out var name, key) && ServerNames.IsPlain(name) ? name : "";
    }
}
