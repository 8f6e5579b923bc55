using Tessaro.Engine;

namespace Vantor;

/// <summary>Fetches a picture whose address has come from outside.</summary>
public static class PictureDownload
{
    /// <summary>Ends without a call when the lifetime does.</summary>
    /// <param name="onEnded">Gets null if the picture is missing, damaged or too large.</param>
    public static void DownloadPicture(
        this Lifetime lifetime,
        Uri address,
        long mostBytes,
        int longestSide,
        Action<Picture?> onEnded
    )
    {
        if (address is not { IsAbsoluteUri: true, Scheme: "http" or "https" })
        {
            onEnded(null);
            return;
        }

        var call = new HttpCall(address.AbsoluteUri) { Download = new DownloadBuffer(mostBytes) };
        lifetime.OnEnd(call.Dispose);
        call.Finished += () => onEnded(call.Error is null ? Decode(call, longestSide) : null);
        call.Send();
    }

    private static Picture? Decode(HttpCall call, int longestSide)
    {
        try
        {
            // Only the file's header is read here, so a huge picture costs nothing.
            var texture = Texture.Decode(call.Download!.Bytes, call.Url);
            return Math.Max(texture.Width, texture.Height) <= longestSide ? new Picture(texture) : null;
        }
        catch (InvalidDataException problem)
        {
            Log.Warning(problem.Message);
            return null;
        }
    }
}
