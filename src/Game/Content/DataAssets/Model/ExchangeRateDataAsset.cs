/*
 * Wraps an exchange rate record, exposed as IExchangeRateData; a reset copies it.
 */
namespace Vantor;

public sealed class ExchangeRateDataAsset(ExchangeRateData record)
    : CopiedDataAsset<ExchangeRateData, IExchangeRateData>(record),
        IExchangeRateDataAsset;
