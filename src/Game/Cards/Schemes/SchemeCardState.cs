namespace Vantor;

public enum SchemeCardState
{
    Automated = 0,
    CanAutomate = 1,
    NotInEpisode = 2,
    Locked = 3,
}
