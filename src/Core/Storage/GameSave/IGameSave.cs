namespace Tessaro.Services.GameSave;

/// <summary>State that can be written to a stream and read back.</summary>
public interface IGameSave
{
    bool isDirty { get; }

    void SetDirty();

    void Save(Stream stream);

    /// <summary>A text for people. The program never reads it.</summary>
    void SaveAsPlainText(Stream stream);

    void Load(Stream stream);
}
