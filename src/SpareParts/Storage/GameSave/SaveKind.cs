namespace Tessaro.Services.GameSave;

/// <summary>A kind of value that saves tell apart; each has a section of its own in the file.</summary>
internal interface ISaveKind
{
    void Write(BinaryWriter writer, TypedValues values);

    void Read(BinaryReader reader, TypedValues values, IDictionary<string, string> texts);

    void WritePlainText(TextWriter writer, TypedValues values);

    void Move(TypedValues from, TypedValues to);
}

internal sealed record SaveKind<T>(
    string Name,
    Func<T, string> TextOf,
    Func<BinaryReader, T> ReadValue,
    Action<BinaryWriter, T> WriteValue
) : ISaveKind
{
    public void Write(BinaryWriter writer, TypedValues values)
    {
        var section = values.Of(this);
        writer.Write(section.Count);
        foreach (var (key, value) in section)
        {
            writer.Write(key);
            WriteValue(writer, value);
        }
    }

    public void Read(BinaryReader reader, TypedValues values, IDictionary<string, string> texts)
    {
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var (key, value) = (reader.ReadString(), ReadValue(reader));
            values.Of(this)[key] = value;
            texts[key] = TextOf(value);
        }
    }

    public void WritePlainText(TextWriter writer, TypedValues values)
    {
        writer.WriteLine($"{Name}: {values.Of(this).Count}");
        foreach (var (key, value) in values.Of(this))
            writer.WriteLine($"{key}: {TextOf(value)}");
    }

    public void Move(TypedValues from, TypedValues to)
    {
        foreach (var (key, value) in from.Of(this))
            to.Of(this)[key] = value;
        from.Of(this).Clear();
    }
}
