using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>The player's ids at other services, and what becomes of the player's own data.</summary>
internal sealed class AccountCalls : IServerFeature
{
    private const string GameService = "gameService";
    private const string SocialNetwork = "socialNetwork";
    private const string HostedBackend = "hostedBackend";

    private FeatureRegistry server = null!;

    public void Register(FeatureRegistry server)
    {
        this.server = server;
        server.Calls.Add("service/linkGameServiceId", LinkGameServiceId);
        server.Calls.Add(LocalGameService.IsKnownCall, IsCodeKnown);
        server.Calls.Add("service/isUIDLinked", IsUidLinked);
        server.Calls.Add("service/updateUserFacebookId", UpdateUserFacebookId);
        server.Calls.Add("service/updateUserPlayFabId", UpdateUserPlayFabId);
        server.Calls.Add("service/facebookLogout", FacebookLogout);
        server.Calls.Add("service/resetUser", ResetUser);
        server.Calls.Add(DeleteAccountPendingDialog.DELETE_USER_SERVICE_CALL, DeleteUserData);
    }

    /// <summary>
    /// Links the id to the player, unless it leads to another one: then the game asks which of the two to go on with, and calls
    /// again with the answer.
    /// </summary>
    private JsonObject LinkGameServiceId(Player player, CallFields fields, DateTime now)
    {
        var id = fields["gameServiceId"];
        if (id.Length == 0)
            throw new RefusedException("MISSING_PARAMETERS", "There is no id to link");

        id = Digest(id);
        var owner = server.Accounts.Find(GameService, id);
        var other = owner == player.Uid ? null : owner;
        if (other is { } found && fields.Get("forceAccountLink") != "true")
            return new() { ["gameServiceUserDetails"] = Preview(found), ["totalSeasonsCompleted"] = SeasonsCompletedBy(player) };

        if (other is { } rival)
        {
            player.Rivals.Clear();
            player.Rivals[id] = rival.ToString(CultureInfo.InvariantCulture);
        }

        // Either choice may follow the opposite one, whose answer was lost on the way. So each undoes what the other has done.
        var isOtherKept = fields.Get("selectedAccount") == "gameService" && player.Rivals[id] is not null;
        var kept = isOtherKept ? int.Parse(player.Rivals[id]!, CultureInfo.InvariantCulture) : player.Uid;
        server.Accounts.MoveDevice(fields["platformId"], kept);
        server.Accounts.AddLink(GameService, id, kept);
        return [];
    }

    private JsonObject IsCodeKnown(Player player, CallFields fields, DateTime now) =>
        new() { ["isKnown"] = server.Accounts.Find(GameService, Digest(fields["code"])) is not null };

    /// <summary>The game asks before it shows its code, which the player may write down. So a free code leads to this game from now on.</summary>
    private JsonObject IsUidLinked(Player player, CallFields fields, DateTime now)
    {
        var id = Digest(fields["gameServiceId"]);
        if (server.Accounts.Find(GameService, id) is null)
            server.Accounts.AddLink(GameService, id, player.Uid);

        var owner = server.Accounts.Find(GameService, id);
        return new()
        {
            ["isLinked"] = fields["uid"] == player.Uid.ToString(CultureInfo.InvariantCulture) && owner == player.Uid,
            ["isTaken"] = owner is { } other && other != player.Uid,
        };
    }

    private JsonObject UpdateUserFacebookId(Player player, CallFields fields, DateTime now)
    {
        if (
            fields.Get("facebookName").Length > HostedCalls.LongestName
            || fields.Get("facebookAvatar").Length > HostedCalls.LongestAddress
        )
            throw RefusedException.MalformedData("The name or the picture's address is too long");

        server.Accounts.Link(SocialNetwork, fields["facebookId"], player.Uid);
        player.ShownName = fields.Get("facebookName", player.ShownName ?? "");
        player.Avatar = fields.Get("facebookAvatar", player.Avatar ?? "");
        return [];
    }

    private JsonObject UpdateUserPlayFabId(Player player, CallFields fields, DateTime now)
    {
        server.Accounts.Link(HostedBackend, fields["playFabId"], player.Uid);
        return [];
    }

    private JsonObject FacebookLogout(Player player, CallFields fields, DateTime now)
    {
        server.Accounts.Unlink(SocialNetwork, player.Uid);
        HostedCalls.Forget(player);
        player.ShownName = null;
        player.Avatar = null;
        return [];
    }

    private JsonObject ResetUser(Player player, CallFields fields, DateTime now)
    {
        player.Reset();
        server.RaisePlayerReset(player);
        return [];
    }

    private JsonObject DeleteUserData(Player player, CallFields fields, DateTime now)
    {
        player.Delete();
        server.Database.Erase(player.Uid);
        return [];
    }

    /// <summary>An account code is all that it takes to play the account, so the database keeps only what recognises it.</summary>
    private static string Digest(string accountCode) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(accountCode)));

    /// <summary>What the player sees to choose between two games. The other one is only read, since it may be running.</summary>
    private JsonObject Preview(int uid)
    {
        var player = server.Database.Read(connection => Player.Load(uid, connection));
        return new()
        {
            ["uid"] = uid,
            ["totalSeasonsCompleted"] = SeasonsCompletedBy(player),
            ["lastPlayed"] = player.LastPlayed,
            ["eggs"] = Amount(player, CurrencyIds.Eggs),
            ["beer"] = Amount(player, CurrencyIds.Beer),
        };
    }

    private static int SeasonsCompletedBy(Player player) =>
        Whole(player, VantorLoadUtility.MAIN_GAME_CONTENT_ID, VantorContentSavedData.TOTAL_SEASONS_COMPLETED);

    private static int Amount(Player player, string currencyId) => Whole(player, currencyId, CurrencySavedData.AMOUNT);

    private static int Whole(Player player, string record, string field) =>
        (int)Math.Min(player.State.ReadNumber(SavedDataUtilities.GetKey(record, field)), int.MaxValue);
}
