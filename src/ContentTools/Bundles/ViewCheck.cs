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
    private readonly PictureSet pictures;

    /// <param name="bundles">What is loaded together, by the bundles' names.</param>
    /// <param name="uses">Receives what is shown.</param>
    public ViewCheck(
        string folder,
        IEnumerable<IGrouping<string, SourceAsset>> bundles,
        PictureSet pictures,
        IReadOnlySet<string> textIds,
        PictureUses uses
    )
    {
        (this.folder, this.pictures) = (folder, pictures);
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
                index.asset.AddRange(EntriesOf(asset));
            library.Add(bundle.Key, new UnreadFiles(bundle), index);
        }
    }

    /// <summary>The assets of a file as the bundle's index lists them; pictures without their places.</summary>
    public IEnumerable<AssetEntry> EntriesOf(SourceAsset asset) =>
        asset.IsAuthored
            ? AuthoredAssets.In(asset.Name, File.ReadAllText(asset.FullPath), library)
            :
            [
                new AssetEntry
                {
                    name = asset.AssetName,
                    kind = asset.Kind,
                    file = asset.Name,
                    drawing = asset.IsPicture ? pictures.Describe(asset) : null,
                },
            ];

    public IReadOnlyList<ContentFault> FindFaults() =>
        [
            .. library
                .FindProblems()
                .Select(problem => new ContentFault(
                    Path.Combine(folder, problem.Place.File),
                    problem.Place.Line,
                    Describe(problem)
                )),
        ];

    public void Dispose() => stage.Dispose();

    private static string Describe(Problem problem) =>
        problem.Place.UsedAt is { } usedAt ? $"{problem.Text} (Used at {usedAt}.)" : problem.Text;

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
