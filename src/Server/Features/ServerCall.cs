using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers one call of a signed-in player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, CallFields fields, DateTime now);
