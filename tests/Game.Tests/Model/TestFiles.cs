/*
 * Answers each load at once, before the call returns, so tests need not wait for content. Episode
 * loads can be made to fail through FailingLoads, while the save methods throw, so a test that
 * reaches them unexpectedly fails.
 */
namespace Vantor.Tests;

/// <summary>All records are there from the beginning; loading an episode fails as often as the test says.</summary>
internal sealed class TestFiles : IContentManager
{
    public int FailingLoads { get; set; }

    public void Load(Action<IContentManager>? callback) => callback?.Invoke(this);

    public void LoadGlobalData(Action<string>? onError, Action? onLoaded) => onLoaded?.Invoke();

    public void LoadContentData(string contentId, Action<string>? onError, Action? onLoaded) => onLoaded?.Invoke();

    public void LoadEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded)
    {
        // Each load lowers the count, also below zero: with 2, two loads fail and the third
        // succeeds. Setting the property starts a new count.
        if (FailingLoads-- > 0)
            onError?.Invoke("The line was cut");
        else
            onLoaded?.Invoke();
    }

    public void UnloadGlobalData() { }

    public void UnloadContentData(string contentId) { }

    public void UnloadEpisodeData(string episodeId) { }

    public void SaveGlobalData(string outputPath) => throw new NotSupportedException();

    public void SaveContentData(string contentId, string outputPath) => throw new NotSupportedException();

    public void SaveEpisodeData(string episodeId, string outputPath) => throw new NotSupportedException();
}
