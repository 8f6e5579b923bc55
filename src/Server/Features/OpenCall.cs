using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers a call that needs no sign-in.</summary>
internal delegate JsonObject OpenCall(CallFields fields, DateTime now);
