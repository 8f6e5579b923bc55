/*
 * Wraps a business balance record, which has no asset interface of its own.
 */
namespace Vantor;

public sealed class BusinessBalanceDataAsset(BusinessBalanceData record)
    : CopiedDataAsset<BusinessBalanceData, IBusinessBalanceData>(record);
