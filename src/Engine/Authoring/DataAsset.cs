namespace Tessaro.Engine;

/// <summary>
/// A record with values from a data file. Each is read once and shared by all who ask for it: who wants to change
/// one takes a <see cref="Clone{T}"/>.
/// </summary>
public abstract class DataAsset
{
    /// <summary>The file's name, or the name of the element in a file with several.</summary>
    public string name = "";

    /// <summary>A copy of its own: lists and records inside are copied, objects, pictures and other assets shared.</summary>
    public T Clone<T>()
        where T : DataAsset => (T)new ValueCopier().CopyRecord(this);

    public override string ToString() => name;

    /// <summary>All fields have their values.</summary>
    protected internal virtual void OnLoaded() { }
}
