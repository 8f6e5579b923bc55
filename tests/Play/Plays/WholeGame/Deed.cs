/*
 * Names the deeds that Regular and TappingHands count in Deeds.
 */
namespace Vantor.Play;

internal enum Deed
{
    OpenedFreeCrate,
    BoughtEggs,
    BoughtCrate,
    BoughtCopy,
    BurntCards,
    DoubledTakings,
    WatchedForEggs,
    PlayedAtFair,
    FoundOnBoard,
    CollectedPrizes,
}
