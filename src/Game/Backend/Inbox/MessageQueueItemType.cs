/*
 * Tells message items apart; each item record passes its own value up.
 */
namespace Vantor;

public enum MessageQueueItemType
{
    Currency = 0,
    Gacha = 1,
    Offer = 2,
}
