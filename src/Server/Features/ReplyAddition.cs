using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Adds to a reply that another feature has made.</summary>
internal delegate void ReplyAddition(JsonObject reply, Player player, DateTime now);
