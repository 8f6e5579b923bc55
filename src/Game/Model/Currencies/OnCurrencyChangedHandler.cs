/*
 * Gives listeners the amounts before and after, and the signed difference.
 */
namespace Vantor;

public delegate void OnCurrencyChangedHandler(ICurrency currency, double oldValue, double newValue, double difference);
