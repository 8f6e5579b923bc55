namespace Vantor;

/// <summary>When an offer is considered. Content files number the triggers otherwise: only the names carry over.</summary>
public enum OfferTrigger
{
    OnBoot = 0,
    EpisodeStart = 1,
    EpisodeComplete = 2,
    GoalComplete = 3,
    BreakpointComplete = 4,
    HomeScreen = 5,
    SchemeScreen = 6,
    CharacterScreen = 7,
    SupportScreen = 8,
    StoreScreen = 9,
    DumpsterFireScreen = 10,
    SettingsScreen = 11,
    EventStart = 12,
    EventComplete = 13,
    EventHomeScreen = 14,
    EventSchemeScreen = 15,
    EventCharacterScreen = 16,
    EventSupportScreen = 17,
    EventStoreScreen = 18,
}
