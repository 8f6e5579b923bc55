namespace Vantor;

/// <summary>A player who is forgotten when the game ends.</summary>
public sealed class DummyUserData(IKeyValueGameSave gameSave) : LocalUserData(gameSave, "")
{
    protected override void Load() { }

    protected override void Save() => SaveRecords();
}
