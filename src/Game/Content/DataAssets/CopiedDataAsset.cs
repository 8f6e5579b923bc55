namespace Vantor;

/// <summary>A reset replaces the record by what its copying constructor makes of it: in most cases the same under a new id.</summary>
public class CopiedDataAsset<T, TInterface>(T record) : GenericDataAsset<T, TInterface>(record)
    where T : IStaticData, TInterface
{
    public override void ResetId() => held = (T)Activator.CreateInstance(typeof(T), held)!;
}

public sealed class CorralConditionSetDataAsset(CorralConditionSetData record)
    : CopiedDataAsset<CorralConditionSetData, CorralConditionSetData>(record);
