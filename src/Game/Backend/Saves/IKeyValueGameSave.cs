namespace Vantor;

/// <summary>
/// A player's whole state as typed values by key, with a text of each. Reading an absent key stores its default,
/// so that the game server learns of it with the next batch.
/// </summary>
public interface IKeyValueGameSave : Tessaro.Services.GameSave.IKeyValueGameSave;
