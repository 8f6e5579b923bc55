/*
 * A currency tile that takes all its behaviour from CurrencyProductView.
 */
namespace Vantor;

public sealed class CurrencyProductQuarterWidthView : CurrencyProductView;
