namespace Vantor;

/// <summary>The ids of a server's content files.</summary>
public record struct DataIdsCollection(List<string> contentIds, List<string> episodeIds, List<string> plotpointIds)
{
    public readonly IEnumerable<string> allEpisodicIds => episodeIds.Union(plotpointIds);

    public void AppendEpisodeIds(IEnumerable<string> newEpisodeIds) => episodeIds = [.. episodeIds.Union(newEpisodeIds)];
}
