using Tessaro.Engine;

namespace Vantor;

/// <summary>A download of several files, as the dialog sees it that asks the player first.</summary>
public interface IMultiFileDownloadHandler
{
    long cachedBytesToDownload { get; }

    SequenceHandle GetBytesToDownload(Action<long> onHeaderComplete, Action<Exception>? onError = null);

    long GetDownloadedBytes();
}
