using Tessaro.Engine;

namespace Vantor;

/// <summary>The asset of every record class in <see cref="DataAssets"/>.</summary>
/// <param name="record">What the file describes.</param>
/// <param name="reset">Makes the record that takes its place in <see cref="ResetId"/>.</param>
public sealed class GenericDataAsset<T, TInterface>(T record, Func<T, T> reset) : DataAsset, IGuidReferenceableAsset
    where T : IStaticData, TInterface
{
    public TInterface data => record;

    public string id => record.id;

    public Type dataType => typeof(TInterface);

    IStaticData IGuidReferenceableAsset.data => record;

    public void ResetId() => record = reset(record);
}
