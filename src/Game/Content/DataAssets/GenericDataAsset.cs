using Tessaro.Engine;

namespace Vantor;

/// <summary>Holds a record that is known by its interface <typeparamref name="TInterface"/>. A reset leaves it as it is.</summary>
/// <param name="record">What the file describes.</param>
public class GenericDataAsset<T, TInterface>(T record) : DataAsset, IGuidReferenceableAsset
    where T : IStaticData, TInterface
{
    public TInterface data => held;

    public string id => held.id;

    public Type dataType => typeof(TInterface);

    IStaticData IGuidReferenceableAsset.record => held;

    protected T held { get; set; } = record;

    public virtual void ResetId() { }
}
