using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Brings the records of content files into the registry. Loads return at once and go on over the next frames; then
/// either callback runs, on the game's thread.
/// </summary>
public interface IContentManager
{
    void Load(Action<IContentManager>? callback);

    void LoadGlobalData(Action<string>? onError, Action? onLoaded);

    void UnloadGlobalData();

    void SaveGlobalData(string outputPath);

    void LoadContentData(string contentId, Action<string>? onError, Action? onLoaded);

    void UnloadContentData(string contentId);

    void SaveContentData(string contentId, string outputPath);

    /// <summary>Loads a season and then its story.</summary>
    void LoadEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded);

    void UnloadEpisodeData(string episodeId);

    void SaveEpisodeData(string episodeId, string outputPath);
}

/// <summary>A problem of the content itself, as grave as its log level says.</summary>
public class ContentManagerException : Exception
{
    public ContentManagerException() { }

    public ContentManagerException(string message, LogLevel logType)
        : base(message) => this.logType = logType;

    public ContentManagerException(string message, LogLevel logType, Exception inner)
        : base(message, inner) => this.logType = logType;

    public LogLevel logType { get; }

    public bool isFatal => logType is LogLevel.Error or LogLevel.Exception;
}
