/*
 * Gives currency tiles a view data type that adds nothing to ProductViewData.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public class CurrencyProductViewData : ProductViewData;
