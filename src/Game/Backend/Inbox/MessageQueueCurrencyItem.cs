/*
 * Carries one currency amount, with the item type fixed to Currency.
 */
namespace Vantor;

public sealed record MessageQueueCurrencyItem(string currencyId, double amount) : MessageQueueItem(MessageQueueItemType.Currency);
