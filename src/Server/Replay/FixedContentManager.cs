namespace Vantor.Server;

/// <summary>Loads and unloads nothing: all players share the server's records, and the next season gets a model of its own.</summary>
internal sealed class FixedContentManager : IContentManager
{
    public void Load(Action<IContentManager>? callback) { }

    public void LoadGlobalData(Action<string>? onError, Action? onLoaded) { }

    public void UnloadGlobalData() { }

    public void SaveGlobalData(string outputPath) { }

    public void LoadContentData(string contentId, Action<string>? onError, Action? onLoaded) { }

    public void UnloadContentData(string contentId) { }

    public void SaveContentData(string contentId, string outputPath) { }

    public void LoadEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded) { }

    public void UnloadEpisodeData(string episodeId) { }

    public void SaveEpisodeData(string episodeId, string outputPath) { }
}
