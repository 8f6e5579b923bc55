namespace Tessaro.Services.GameSave;

/// <summary>State that can be written to a stream and read back.</summary>
public interface IGameSave
{
    bool isDirty { get; }

    void SetDirty();

    void Save(Stream stream);

    /// <summary>For people; nothing reads it back.</summary>
    void SaveAsPlainText(Stream stream);

    void Load(Stream stream);
}
