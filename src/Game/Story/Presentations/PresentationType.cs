/*
 * Sorts presentations into the kinds by which the queue places them and the rules match them.
 */
namespace Vantor;

public enum PresentationType
{
    /// <summary>Messages of the inbox.</summary>
    Other = 0,
    SchemeBreakpoint = 1,
    SchemeModifier = 2,
    FloatingReward = 3,
    Plotpoint = 4,
    Gacha = 5,
    CardUnlock = 6,
    SwitchScreen = 7,
    OfferDisplay = 8,
    WelcomeBack = 9,
    EventMilestoneComplete = 10,
}
