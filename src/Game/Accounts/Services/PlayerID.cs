using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;
using Vantor;

namespace Tessaro.Services.PlayerID;

/// <summary>Who plays, as the game server knows it: a hash of the id that this installation was given.</summary>
public static class PlayerID
{
    private static Known Current => Stage.Current.Get<Known>();

    public static string GetPlayerID() => Current.PlayerId ??= MakePlayerId();

    /// <param name="isCached">told whether the device has an advertising id</param>
    public static void CacheAdvertisingID(Action<bool> isCached)
    {
        var known = Current;
        if (known.AdvertisingId is not null)
        {
            isCached(true);
            return;
        }

        var isAsked = Stage
            .Current.Get<AdvertisingIdSource>()
            .Request(
                (id, _, _) =>
                {
                    known.AdvertisingId = id;
                    isCached(true);
                }
            );
        if (!isAsked)
            isCached(false);
    }

    public static string? GetAdvertisingID() => Current.AdvertisingId;

    public static string GetMd5Hash(MD5 md5Hash, string input) =>
        Convert.ToHexStringLower(md5Hash.ComputeHash(Encoding.UTF8.GetBytes(input + BackendSecrets.Read().PlayerIdSalt)));

    private static string MakePlayerId()
    {
        using var md5 = MD5.Create();
        return GetMd5Hash(md5, Stage.Current.Get<Installation>().Id);
    }

    private sealed class Known
    {
        public string? PlayerId { get; set; }

        public string? AdvertisingId { get; set; }
    }
}

/// <summary>Shows the player's id, which the support asks for.</summary>
public sealed class DisplayPlayerID : Component
{
    [Authored]
    private Label label = null!;
    private string playerId = "";

    protected override void OnCreated() => playerId = PlayerID.GetPlayerID();

    [Authored]
    public void ShowPlayerID() => label.Text = $"User ID:\n{playerId}";
}

/// <summary>Asks the device under which id advertisers know it. Desktops have no such id.</summary>
public class AdvertisingIdSource
{
    public delegate void AnswerHandler(string advertisingId, bool isTrackingAllowed, string error);

    /// <returns>False if the device has no such id. The callback is never called then.</returns>
    public virtual bool Request(AnswerHandler onAnswer) => false;
}
