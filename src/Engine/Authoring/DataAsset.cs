namespace Tessaro.Engine;

/// <summary>
/// A record with values from a data file. Each is read once and shared by all its users. To change one, take a <see
/// cref="Clone{T}"/>.
/// </summary>
public abstract class DataAsset
{
    /// <summary>The file's name, or the name of the element in a file with several.</summary>
    public string name = "";

    /// <summary>Whether the record is written inside another record or a view, and so belongs to that owner alone.</summary>
    internal bool IsInline { get; set; }

    /// <summary>Copies the record with the lists and records written inside it. Assets that it only names are shared.</summary>
    public T Clone<T>()
        where T : DataAsset => (T)new RecordCopier().Copy(this);

    public override string ToString() => name;

    /// <summary>All fields have their values.</summary>
    protected internal virtual void OnLoaded() { }
}
