/*
 * Wraps a currency record, exposed as ICurrencyData; a reset copies it.
 */
namespace Vantor;

public sealed class CurrencyDataAsset(CurrencyData record)
    : CopiedDataAsset<CurrencyData, ICurrencyData>(record),
        ICurrencyDataAsset;
