namespace Vantor.Server;

/// <summary>Does on the server what an action did in the game.</summary>
/// <exception cref="RefusedException">No honest game does this: nothing of the batch is kept.</exception>
internal delegate void ActionRule(BatchReplay replay, SentAction action);
