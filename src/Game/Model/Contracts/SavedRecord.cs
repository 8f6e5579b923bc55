using Tessaro.Core;

namespace Vantor;

/// <summary>
/// What a player's save holds of one record. Each kind names its fields in one place, <see cref="Exchange"/>, which reads,
/// writes and removes them.
/// </summary>
public abstract class SavedRecord : ISavedData
{
    public virtual GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public bool markedForDeletion { get; private set; }

    public virtual void Load(string id, IKeyValueGameSave gameSave) =>
        Exchange(new SavedFields(SavedFields.Use.Read, id, gameSave));

    public virtual void Save(string id, IKeyValueGameSave gameSave)
    {
        Exchange(new SavedFields(markedForDeletion ? SavedFields.Use.Remove : SavedFields.Use.Write, id, gameSave));
        markedForDeletion = false;
    }

    public void MarkForDeletion() => markedForDeletion = true;

    /// <summary>Passes every field through: <c>amount = fields.Double(AMOUNT, amount);</c></summary>
    protected abstract void Exchange(SavedFields fields);
}

/// <summary>The way of a record's fields into a save or out of it. Each method returns the value that the field has from now on.</summary>
/// <param name="id">The beginning of all keys.</param>
public readonly struct SavedFields(SavedFields.Use use, string id, IKeyValueGameSave save)
{
    public enum Use
    {
        Read,
        Write,
        Remove,
    }

    public SavedFields In(string part) => new(use, SavedDataUtilities.GetKey(id, part), save);

    public bool Bool(string field, bool value) => Pass(field, value, false, save.GetBool, save.SetBool, save.RemoveBoolKey);

    /// <param name="otherwise">What a save without the field stands for.</param>
    public int Int(string field, int value, int otherwise = 0) =>
        Pass(field, value, otherwise, save.GetInt, save.SetInt, save.RemoveIntKey);

    public long Long(string field, long value) => Pass(field, value, 0, save.GetLong, save.SetLong, save.RemoveLongKey);

    public double Double(string field, double value) =>
        Pass(field, value, 0, save.GetDouble, save.SetDouble, save.RemoveDoubleKey);

    /// <summary>Kept in Unix milliseconds.</summary>
    public DateTime Time(string field, DateTime value)
    {
        var kept = Long(field, UnixTime.ToMilliseconds(value));
        return use is Use.Read ? UnixTime.ToDateTime(kept) : value;
    }

    private T Pass<T>(string field, T value, T otherwise, Func<string, T, T> read, Action<string, T> write, Action<string> remove)
    {
        var key = SavedDataUtilities.GetKey(id, field);
        if (use is Use.Read)
            return read(key, otherwise);

        if (use is Use.Write)
            write(key, value);
        else
            remove(key);
        return value;
    }
}
