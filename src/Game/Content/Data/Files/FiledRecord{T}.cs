/*
 * Passes T to the registry's generic calls, and removes the record only while its id still holds
 * this very instance.
 */
namespace Vantor;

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
