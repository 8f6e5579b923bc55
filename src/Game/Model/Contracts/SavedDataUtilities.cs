using System.Globalization;

namespace Vantor;

[Flags]
public enum GameStateChange
{
    None = 0,

    /// <summary>The player leaves the main game for an event, or comes back.</summary>
    ContentSwitch = 1,

    /// <summary>A season ends and the next begins.</summary>
    Ascension = 2,
}

/// <summary>Builds the keys under which saved records keep their fields.</summary>
public static class SavedDataUtilities
{
    public const string SEPARATOR = ".";

    public static string GetKey(string id, string dataType) => string.Concat(id, SEPARATOR, dataType);

    /// <summary>One key for each index of a field that has several values.</summary>
    public static string[] GetKeys(string id, string dataType, int count)
    {
        var keys = new string[count];
        for (var i = 0; i < count; i++)
            keys[i] = string.Concat(id, SEPARATOR, dataType, SEPARATOR + i.ToString(CultureInfo.InvariantCulture));
        return keys;
    }
}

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
