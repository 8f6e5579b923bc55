namespace Vantor;

public enum CardsEpisodeDisplayMode
{
    CurrentEpisode = 0,
    AllEpisodes = 1,
}
