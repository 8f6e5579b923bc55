/*
 * Wraps a business record, exposed as IBusinessData; a reset copies it.
 */
namespace Vantor;

public sealed class BusinessDataAsset(BusinessData record)
    : CopiedDataAsset<BusinessData, IBusinessData>(record),
        IBusinessDataAsset;
