namespace Vantor;

/// <summary>What a player's save holds of one record.</summary>
public interface ISavedData
{
    /// <summary>The changes at which the record's owner deletes this state.</summary>
    GameStateChange statesToDeleteSavedDataOn { get; }

    bool markedForDeletion { get; }

    /// <summary>Reads each field; <paramref name="id"/> is the beginning of all its keys.</summary>
    void Load(string id, IKeyValueGameSave gameSave);

    /// <summary>Writes each field, or removes all keys of a state that was marked for deletion.</summary>
    void Save(string id, IKeyValueGameSave gameSave);

    /// <summary>Makes the next <see cref="Save"/> remove this state.</summary>
    void MarkForDeletion();
}
