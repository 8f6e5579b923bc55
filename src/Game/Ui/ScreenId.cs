namespace Vantor;

public enum ScreenId
{
    Loading = 0,
    Scheme = 1,
    SchemeCards = 2,
    GangCards = 3,
    Store = 5,
    DumpsterFire = 6,
    Gacha = 7,
    BurnCards = 8,
}
