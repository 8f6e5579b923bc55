/*
 * Another currency tile type that inherits everything from CurrencyProductView unchanged.
 */
namespace Vantor;

public sealed class CurrencyProductThirdWidthView : CurrencyProductView;
