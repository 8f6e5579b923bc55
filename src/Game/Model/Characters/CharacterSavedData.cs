namespace Vantor;

/// <summary>A character has no state of its own yet.</summary>
public class CharacterSavedData : ISavedData
{
    public GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public bool markedForDeletion => false;

    public void Load(string id, IKeyValueGameSave gameSave) { }

    public void Save(string id, IKeyValueGameSave gameSave) { }

    public void MarkForDeletion() { }
}
