namespace Vantor;

/// <summary>Where a new offer shows itself.</summary>
public enum OfferDisplay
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
    EventHomeScreen = 12,
    EventSchemeScreen = 13,
    EventCharacterScreen = 14,
    EventSupportScreen = 15,
    EventStoreScreen = 16,
}
