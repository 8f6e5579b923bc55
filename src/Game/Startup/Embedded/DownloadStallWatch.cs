namespace Vantor;

/// <summary>Tells the player when a download stands still, and takes that back as soon as it moves or ends.</summary>
public sealed class DownloadStallWatch(EmbeddedAssetsLoader screens)
{
    public const float CONNECTION_LOSS_SECONDS = 5;

    private long lastBytes;
    private float stalledSeconds;
    private bool isWarning;
    private EmbeddedErrorDialog? dialog;

    /// <summary>To be called once a frame while the download runs.</summary>
    /// <param name="bytes">How much has come so far.</param>
    public void Report(long bytes)
    {
        if (bytes != lastBytes)
        {
            lastBytes = bytes;
            End();
            return;
        }

        stalledSeconds += screens.Clock.UnscaledDelta;
        if (stalledSeconds < CONNECTION_LOSS_SECONDS || isWarning)
            return;

        isWarning = true;
        screens.LoadEmbeddedErrorDialog(isFatal: false, BackendResponseError.ConnectionLoss, HandleDialogLoaded);
    }

    /// <summary>The download is over, well or badly.</summary>
    public void End()
    {
        var shown = dialog;
        (stalledSeconds, isWarning, dialog) = (0, false, null);
        if (shown is not null)
            screens.RemoveErrorDialog(shown);
    }

    private void HandleDialogLoaded(EmbeddedErrorDialog? loaded)
    {
        dialog = loaded;
        loaded?.onConfirmPressed += _ => End();
        if (!isWarning)
            End(); // the bytes came while the dialog was on its way
    }
}
