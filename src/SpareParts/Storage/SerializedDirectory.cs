using System.Collections;
using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>A folder of records, with a file that lists their names.</summary>
public class SerializedDirectory<T, K> : IEnumerable<string>
    where T : SerializedFile<K>, new()
{
    public const string BASENAME = "serialized_directory";

    private readonly SerializedFile<Index> indexFile;
    private readonly T entryFile = new();
    private readonly Index index;

    /// <summary>Makes an empty one. <see cref="GetInstance"/> opens what the folder holds already.</summary>
    public SerializedDirectory(string path)
        : this(new SerializedFile<Index>(path, BASENAME), new Index { _path = path }) { }

    /// <summary>Wraps one that was just loaded.</summary>
    protected SerializedDirectory(SerializedDirectory<T, K> stored)
        : this(stored.indexFile, stored.index) { }

    private SerializedDirectory(SerializedFile<Index> indexFile, Index index)
    {
        this.indexFile = indexFile;
        this.index = index;
    }

    public string path => index._path;

    public bool IsEmpty => index._directoryFiles.Count == 0;

    public static SerializedDirectory<T, K> GetInstance(string directory)
    {
        var file = new SerializedFile<Index>(directory, BASENAME);
        return new SerializedDirectory<T, K>(file, file.Load(() => new Index { _path = directory })!);
    }

    /// <returns>False where there is such a file already, or it can't be written.</returns>
    public bool AddFile(string basename, K data)
    {
        if (
            basename == BASENAME
            || index._directoryFiles.Contains(basename)
            || !entryFile.Save(data, indexFile.Directory, basename)
        )
            return false;

        index._directoryFiles.Add(basename);
        if (Save())
            return true;

        index._directoryFiles.Remove(basename);
        return false;
    }

    public void DeleteFile(string basename)
    {
        if (basename != BASENAME)
            entryFile.Delete(indexFile.Directory, basename);
        index._directoryFiles.Remove(basename);
        Save();
    }

    /// <summary>Null for a name that isn't listed.</summary>
    public T? GetSerializableFile(string name)
    {
        if (!index._directoryFiles.Contains(name))
            return null;

        var file = new T();
        file.SetPath(indexFile.Directory, name);
        return file;
    }

    /// <summary>The names of listed files that aren't there.</summary>
    public List<string> GetMissingFiles() => index._directoryFiles.FindAll(name => !File.Exists(GetSerializableFile(name)!.Path));

    public bool Save() => indexFile.Save(index);

    public virtual IEnumerator<string> GetEnumerator() => index._directoryFiles.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private sealed class Index
    {
        [JsonInclude]
        public List<string> _directoryFiles = [];

        [JsonInclude]
        public string _path = "";
    }
}
