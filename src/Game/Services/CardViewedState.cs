namespace Vantor;

public enum CardViewedState
{
    NotViewed = 0,
    Viewed = 1,
}
