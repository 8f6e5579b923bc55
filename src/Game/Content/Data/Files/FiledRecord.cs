namespace Vantor;

/// <summary>A record that a content file brought, with the type under which the registry keeps it.</summary>
internal abstract class FiledRecord(IStaticData record)
{
    public IStaticData Record => record;

    protected string Id => record.id;

    public abstract void AddTo(IDataManager dataManager);

    /// <summary>Removes the record unless another file had brought that id before.</summary>
    public abstract void RemoveFrom(IDataManager dataManager);
}
