/*
 * Wraps a reward record that a reset leaves unchanged, id included.
 */
namespace Vantor;

public sealed class TypeRarityCurrencyRewardDataAsset(TypeRarityCurrencyRewardData record)
    : GenericDataAsset<TypeRarityCurrencyRewardData, IRewardData>(record),
        IRewardDataAsset;
