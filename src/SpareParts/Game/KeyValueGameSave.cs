namespace Corvale.CoreWrapper;

/// <summary>The framework's save with the game's interface.</summary>
public sealed class KeyValueGameSave() : Tessaro.Services.GameSave.KeyValueGameSave(FILE_END), Vantor.IKeyValueGameSave;
