using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The avatars of one dialog. Each address is fetched once, however many rows show it.</summary>
/// <param name="owner">Its end stops the downloads and frees the pictures.</param>
/// <param name="server">Relative addresses lead there.</param>
/// <param name="otherHosts">Other players choose their addresses, so the game goes to no host but these and its server.</param>
public sealed class AvatarPictures(Lifetime owner, Uri server, IReadOnlyList<string> otherHosts)
{
    public const float LOAD_PHOTO_TIMEOUT = 10;

    private const int MostBytes = 500_000;
    private const int LongestSide = 512;

    private readonly Dictionary<string, Picture?> known = [];
    private readonly Dictionary<string, Action<Picture?>> waiting = [];

    /// <param name="onEnded">Gets null for a picture that is forbidden, damaged, too large or too slow.</param>
    public void Load(string address, Action<Picture?> onEnded)
    {
        if (known.TryGetValue(address, out var picture) || Resolve(address) is not { } allowed)
            onEnded(picture);
        else if (waiting.TryAdd(address, onEnded))
            FetchProfilePic(address, allowed);
        else
            waiting[address] += onEnded;
    }

    private static IEnumerator LoadPhotoTimeoutSequence(Action onTimeOut)
    {
        for (var waited = 0f; waited < LOAD_PHOTO_TIMEOUT; waited += Stage.Current.Clock.UnscaledDelta)
            yield return null;
        onTimeOut();
    }

    private Uri? Resolve(string address) =>
        address.Length > 0
        && Uri.TryCreate(server, address, out var whole)
        && (whole.Authority == server.Authority || otherHosts.Contains(whole.Host))
            ? whole
            : null;

    private void FetchProfilePic(string address, Uri from)
    {
        var download = owner.Nested();
        download.Run(LoadPhotoTimeoutSequence(() => Finish(null)));
        download.DownloadPicture(from, MostBytes, LongestSide, Finish);

        void Finish(Picture? picture)
        {
            if (!waiting.Remove(address, out var tell))
                return;

            download.End();
            if (picture is not null)
                owner.OnEnd(picture.Texture.Dispose);
            tell(known[address] = picture);
        }
    }
}
