using System.Text;
using Tessaro.Engine;
using IOPath = System.IO.Path;

namespace Tessaro.Core;

/// <summary>
/// One record in a file of its own. A file that can't be read is reported and left alone until the next save, which first moves
/// it aside.
/// </summary>
public class SerializedFile<T>
{
    public const string JSON_FILE_EXTENSION = ".json";
    public const string JSON_DATA_EMPTY = "{}";

    private bool isUnreadable;

    public SerializedFile() { }

    public SerializedFile(string directory, string basename) => SetPath(directory, basename);

    public string Path { get; private set; } = "";

    public string Directory { get; private set; } = "";

    public string FileName { get; private set; } = "";

    public T? Load(string directory, string basename, Func<T>? customCreate = null)
    {
        SetPath(directory, basename);
        return Load(customCreate);
    }

    /// <param name="customCreate">Makes the record where there is none yet; it is saved at once.</param>
    public T? Load(Func<T>? customCreate = null)
    {
        try
        {
            var existed = ValidateFile();
            var record = existed || customCreate is null ? BuildData(Deserialize(Path)) : default;
            return record is null && customCreate is not null ? Create(customCreate) : record;
        }
        catch (Exception exception)
        {
            isUnreadable = File.Exists(Path);
            Debug.LogError($"[SerializedFile] {Path} can't be read: {exception.Message}");
            return customCreate is null ? default : customCreate();
        }
    }

    public bool Save(T data, string directory, string basename)
    {
        SetPath(directory, basename);
        return Save(data);
    }

    /// <returns>Whether it is on the disk; what went wrong is in the log.</returns>
    public virtual bool Save(T data) => TryWrite(() => RecordJson.Write(data));

    public void Delete(string directory, string basename)
    {
        SetPath(directory, basename);
        Delete();
    }

    public void Delete()
    {
        if (File.Exists(Path))
            File.Delete(Path);
    }

    public void WriteData(string data)
    {
        ValidateDirectory();
        if (isUnreadable)
            PutAside();
        SafeFile.Write(Path, Encoding.UTF8.GetBytes(data));
    }

    public void ValidateDirectory()
    {
        if (Directory != "")
            System.IO.Directory.CreateDirectory(Directory);
    }

    /// <summary>Makes an empty file where there is none.</summary>
    /// <returns>Whether there was one.</returns>
    public bool ValidateFile()
    {
        if (File.Exists(Path))
            return true;

        WriteData(JSON_DATA_EMPTY + "\n");
        return false;
    }

    /// <summary>Makes plain quotes of typographic ones, which well-meaning editors put into JSON.</summary>
    public static string CleanString(string data) => QuoteCleaner.CleanJson(data);

    /// <summary>From the file's text to JSON.</summary>
    protected virtual string Deserialize(string path) => CleanString(File.ReadAllText(path));

    protected virtual T? BuildData(string data) => RecordJson.Read<T>(data);

    protected bool TryWrite(Func<string> makeText)
    {
        try
        {
            WriteData(makeText());
            return true;
        }
        catch (Exception exception)
        {
            Debug.LogError($"[SerializedFile] {Path} can't be written and stays as it was: {exception.Message}");
            return false;
        }
    }

    private T Create(Func<T> customCreate)
    {
        var record = customCreate();
        Save(record);
        return record;
    }

    private void PutAside()
    {
        if (File.Exists(Path))
            Debug.LogWarning($"[SerializedFile] What couldn't be read is now {SafeFile.PutAside(Path)}.");
        isUnreadable = false;
    }

    internal void SetPath(string directory, string basename)
    {
        if (
            basename is "" or "." or ".."
            || basename.AsSpan().IndexOfAny('/', '\\') >= 0
            || basename != IOPath.GetFileName(basename)
        )
            throw new ArgumentException($"\"{basename}\" is no name of a file.", nameof(basename));

        Directory = directory;
        FileName = basename + JSON_FILE_EXTENSION;
        Path = IOPath.Join(directory, FileName);
        isUnreadable = false;
    }
}
