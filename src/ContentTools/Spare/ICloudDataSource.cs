namespace Vantor.ContentTools;

/// <summary>A place elsewhere from which sheets can be downloaded.</summary>
public interface ICloudDataSource : IPerformanceLoggable
{
    event Action<string>? onLocalFolderChanged;

    event Action<string[]>? onLocalFilesChanged;

    event Action<float, float>? onProgress;

    event Action<string>? onStatusChanged;

    bool isLoggedIn { get; }

    bool canDownload { get; }

    void Config();

    void Login(Action<bool> onLoginComplete);

    void DownloadFiles(Action<string[]> onComplete);
}
