namespace Vantor;

public sealed class NotEnoughCurrencyButtonSection : PriceButtonSection;
