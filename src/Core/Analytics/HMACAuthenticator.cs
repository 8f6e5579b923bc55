using System.Security.Cryptography;
using System.Text;

namespace Tessaro.Services.Trackwell;

/// <summary>Signs tables with a secret that the app shares with the service.</summary>
public static class HMACAuthenticator
{
    public static string CreateSignature(Dictionary<string, object> data, string secret)
    {
        var message = Encoding.ASCII.GetBytes(QueryWriter.WriteData(data) + secret);
        return Convert.ToBase64String(HMACSHA1.HashData(Encoding.ASCII.GetBytes(secret), message));
    }

    /// <summary>Adds "signature". A table that has one already would sign that as well: take it out before.</summary>
    public static void SignData(Dictionary<string, object> data, string secret) =>
        data["signature"] = CreateSignature(data, secret);
}
