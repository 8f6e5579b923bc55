using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers one call of a signed-in player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, CallFields fields, DateTime now);

/// <summary>Answers a call that needs no sign-in.</summary>
internal delegate JsonObject OpenCall(CallFields fields, DateTime now);

/// <summary>Adds to a reply that another feature has made.</summary>
internal delegate void ReplyAddition(JsonObject reply, Player player, DateTime now);
