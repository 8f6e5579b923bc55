namespace Tessaro.Services.Trackwell;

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
