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

    /// <summary>Adds the field "signature". Remove an old signature first, or it is signed too.</summary>
    public static void SignData(Dictionary<string, object> data, string secret) =>
        data["signature"] = CreateSignature(data, secret);
}

/// <summary>Writes a table as the one text on which app and service agree when they sign it.</summary>
public static class QueryWriter
{
    public static string WriteData(Dictionary<string, object> data) =>
        string.Join(
            '&',
            data.OrderBy(static entry => entry.Key, StringComparer.Ordinal)
                .Select(static entry => $"{entry.Key}={EncodeForPHP(EventValues.ToText(entry.Value))}")
        );

    public static string EncodeForPHP(string paramsString) =>
        Uri.EscapeDataString(paramsString)
            .Replace("%20", "+", StringComparison.Ordinal)
            .Replace("~", "%7E", StringComparison.Ordinal);
}
