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

internal sealed class FiledRecord<T>(T record) : FiledRecord(record)
    where T : class, IStaticData
{
    public override void AddTo(IDataManager dataManager) => dataManager.AddData(Id, record);

    public override void RemoveFrom(IDataManager dataManager)
    {
        if (dataManager.HasData<T>(Id) && ReferenceEquals(dataManager.GetData<T>(Id), record))
            dataManager.RemoveData<T>(Id);
    }
}
