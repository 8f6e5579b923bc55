namespace Vantor;

/// <summary>One of the four kinds of content file: what it holds, where it lies, and which call delivers it.</summary>
/// <param name="Place">Its path in a folder of content files; {0} stands for the id.</param>
/// <param name="IsVital">Whether the game can't go on without it.</param>
internal sealed record ContentFileKind(
    ContentFileFormat Format,
    string Place,
    string ServiceCall,
    string EmptyMessage,
    bool IsVital = false
)
{
    public static readonly ContentFileKind Global = new(
        ContentFileFormats.Global,
        "global.bytes",
        FlatBufferContentManager.LOAD_GLOBAL_DATA_SERVICE_CALL,
        "Could not load Global Data",
        IsVital: true
    );

    public static readonly ContentFileKind Content = new(
        ContentFileFormats.Content,
        "contents/content_{0}.bytes",
        FlatBufferContentManager.LOAD_CONTENT_DATA_SERVICE_CALL,
        "Could not load Content Data",
        IsVital: true
    );

    public static readonly ContentFileKind Episode = new(
        ContentFileFormats.Episode,
        "episodes/episode_{0}.bytes",
        FlatBufferContentManager.LOAD_EPISODE_DATA_SERVICE_CALL,
        "Could not load 'episodes' data for episodeId: {0}"
    );

    public static readonly ContentFileKind Plotpoints = new(
        ContentFileFormats.Plotpoints,
        "plotpoints/plotpoints_{0}.bytes",
        FlatBufferContentManager.LOAD_PLOTPOINT_DATA_SERVICE_CALL,
        "Could not load 'plotpoints' data for episodeId: {0}"
    );

    public static readonly ContentFileKind[] All = [Global, Content, Episode, Plotpoints];

    /// <summary>The id in the name of the season's plotpoints file.</summary>
    public static string StoryIdOf(EpisodeData episode) => StoryIdOf(episode.plotpointSequenceControllerId);

    public static string StoryIdOf(string controllerId) => controllerId.Replace("Controller", "");

    public string NameOf(string id) => string.Format(Place, id.ToLowerInvariant());

    /// <summary>The file's path in a folder.</summary>
    /// <exception cref="ContentFileException">The id, which may come from outside, can't be part of a path.</exception>
    public string PathIn(string folder, string id) => Path.Combine(folder, NameOf(Checked(id)));

    /// <summary>Ids and versions become names of files and folders. Returns the name if it can be nothing else.</summary>
    public static string Checked(string name) =>
        name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.') && !name.Contains("..")
            ? name
            : throw new ContentFileException($"'{name}' can't be part of a file's name");
}
