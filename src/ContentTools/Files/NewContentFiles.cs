using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>The content files of a build. They are written aside first, so that a fault leaves the last good ones in place.</summary>
internal sealed class NewContentFiles(IDataManager records) : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("alley-files-").FullName;
    private readonly FlatBufferContentManager writer = new(records);

    public void Write(ContentWorld world)
    {
        ContentFaultException.ThrowIfAny([.. RewardsWithoutPlace(world)]);
        writer.SaveGlobalData(folder);
        foreach (var content in world.All<VantorContentData>())
            writer.SaveContentData(content.id, folder);
        foreach (var season in world.All<EpisodeData>())
        {
            writer.SaveEpisodeData(season.id, folder);
            writer.SavePlotpointData(season.id, folder);
        }
    }

    public void MoveTo(string output)
    {
        // Files of seasons that no longer exist would be delivered for ever.
        foreach (var kind in ContentFileKind.All)
        {
            if (Path.GetDirectoryName(kind.Place) is { Length: > 0 } name && Directory.Exists(Path.Combine(output, name)))
                Directory.Delete(Path.Combine(output, name), recursive: true);
        }

        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(output, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            SafeFile.Write(target, File.ReadAllBytes(file));
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private IEnumerable<ContentFault> RewardsWithoutPlace(ContentWorld world) =>
        from content in world.All<VantorContentData>()
        from missing in writer.FindRewardsWithoutPlace(content)
        select world.Fault(missing.Owner, $"{missing.RewardId} has no place in the files of {content.dataName}");
}
