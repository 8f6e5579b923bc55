/*
 * Sorts currencies into kinds whose explicit numbers don't depend on their order.
 */
namespace Vantor;

public enum AnalyticCurrencyType
{
    Cash = 0,
    Beer = 1,
    Boosts = 2,
    Crystal = 3,
    Eggs = 4,
    Cards = 5,
}
