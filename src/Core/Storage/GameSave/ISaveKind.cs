namespace Tessaro.Services.GameSave;

/// <summary>A kind of value that saves tell apart; each has a section of its own in the file.</summary>
internal interface ISaveKind
{
    void Write(BinaryWriter writer, TypedValues values);

    void Read(BinaryReader reader, TypedValues values, IDictionary<string, string> texts);

    void WritePlainText(TextWriter writer, TypedValues values);

    void Move(TypedValues from, TypedValues to);
}
