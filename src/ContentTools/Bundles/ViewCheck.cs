using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Reads every view and record as the game would, with the pictures' sizes and parts but not their pixels. It finds what
/// is wrong, and which parts of pictures are shown.
/// </summary>
public sealed class ViewCheck : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly AssetLibrary library;
    private readonly string folder;

    /// <param name="bundles">What is loaded together, by the bundles' names.</param>
    /// <param name="drawings">The pictures by their asset names.</param>
    /// <param name="uses">Receives what is shown.</param>
    public ViewCheck(
        string folder,
        IEnumerable<IGrouping<string, SourceAsset>> bundles,
        IReadOnlyDictionary<string, Drawing> drawings,
        PictureSettings settings,
        IReadOnlySet<string> textIds,
        PictureUses uses
    )
    {
        this.folder = folder;
        library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Uses = uses;
        library.Texts = id => textIds.Contains(id) ? id : null;

        foreach (var bundle in bundles)
        {
            var index = new BundleIndex
            {
                texture =
                [
                    new TextureEntry
                    {
                        file = UnreadFiles.AtlasName,
                        half = UnreadFiles.AtlasName,
                        width = 1,
                        height = 1,
                    },
                ],
            };
            foreach (var asset in bundle)
                index.asset.AddRange(EntriesOf(asset, drawings, settings));
            library.Add(bundle.Key, new UnreadFiles(bundle), index);
        }
    }

    /// <summary>The assets of a file as the bundle's index lists them; pictures without their places.</summary>
    public IEnumerable<AssetEntry> EntriesOf(
        SourceAsset asset,
        IReadOnlyDictionary<string, Drawing> drawings,
        PictureSettings settings
    )
    {
        if (asset.IsAuthored)
            return AuthoredAssets.In(asset.Name, File.ReadAllText(asset.FullPath), library);

        var entry = new AssetEntry
        {
            name = asset.AssetName,
            kind = asset.Kind,
            file = asset.Name,
        };
        if (drawings.TryGetValue(asset.AssetName, out var drawing))
        {
            entry.drawing = new DrawingEntry
            {
                size = drawing.Size,
                insets = [.. settings.InsetsOf(Path.GetFileNameWithoutExtension(asset.Name))],
            };
            entry.drawing.part.Add(Somewhere(new PartEntry()));
            foreach (var group in drawing.Groups)
            {
                entry.drawing.part.Add(Somewhere(group.ToEntry()));
                entry.drawing.piece.Add(group.IsDrawn ? Somewhere(group.ToEntry()) : group.ToEntry());
            }
        }

        return [entry];
    }

    public IReadOnlyList<ContentFault> FindFaults()
    {
        return
        [
            .. library
                .FindProblems()
                .Select(problem => new ContentFault(
                    Path.Combine(folder, problem.Place.File),
                    problem.Place.Line,
                    Describe(problem)
                )),
        ];
    }

    public void Dispose() => stage.Dispose();

    private static string Describe(Problem problem) =>
        problem.Place.UsedAt is { } usedAt ? $"{problem.Text} (Used at {usedAt}.)" : problem.Text;

    private static PartEntry Somewhere(PartEntry part)
    {
        part.region = [0, 0, 1, 1];
        return part;
    }

    private sealed class UnreadFiles(IEnumerable<SourceAsset> assets) : IBundleFiles
    {
        public const string AtlasName = "atlas";

        private static readonly byte[] Pixel = Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=="
        );

        private readonly Dictionary<string, string> paths = assets.ToDictionary(asset => asset.Name, asset => asset.FullPath);

        public byte[] Read(string file) => file is AtlasName ? Pixel : File.ReadAllBytes(paths[file]);

        public void Dispose() { }
    }
}
