/*
 * Gives the tile with the growing amount its own view data type, without new members.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class DynamicCurrencyProductThirdWidthViewData : CurrencyProductViewData;
