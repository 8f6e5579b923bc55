using Tessaro.Engine;

namespace Vantor;

/// <summary>An asset of a bundle that holds one content record.</summary>
public interface IGuidReferenceableAsset
{
    IStaticData record { get; }

    string id { get; }

    /// <summary>The type by which the record is meant to be known.</summary>
    Type dataType { get; }

    /// <summary>For authoring tools, after an asset was duplicated: replaces the record as its kind prescribes.</summary>
    void ResetId();
}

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

/// <summary>A reset replaces the record by what its copying constructor makes of it: in most cases the same under a new id.</summary>
public class CopiedDataAsset<T, TInterface>(T record) : GenericDataAsset<T, TInterface>(record)
    where T : IStaticData, TInterface
{
    public override void ResetId() => held = (T)Activator.CreateInstance(typeof(T), held)!;
}
