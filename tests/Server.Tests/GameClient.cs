using System.Net;
using System.Net.Http;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Server.Tests;

/// <summary>Speaks to the server as the game does: each value escaped twice, the form signed with its escapes in capitals.</summary>
internal sealed class GameClient(string address, string platformId, string? secret = null) : IDisposable
{
    private readonly HttpClient line = new() { BaseAddress = new Uri(address) };
    private readonly string secret = secret ?? BackendSecrets.Read().DecipherAppSecret();

    public string SessionKey { get; set; } = "";

    public string DataVersion { get; set; } = "-1";

    /// <summary>Over the values of a state in their order.</summary>
    public static string Checksum(string state)
    {
        var values = JsonNode.Parse(state)!.AsObject().Select(entry => (string?)entry.Value);
        return Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(string.Concat(values))));
    }

    /// <summary>The token tells it from a repetition of the last one.</summary>
    public async Task SignIn()
    {
        SessionKey = ""; // as at each start
        SessionKey = (string)(await Call("service/loadUser", ("token", Guid.NewGuid().ToString())))["user"]!["sessionKey"]!;
    }

    public async Task<JsonObject> Call(string path, params (string Name, string Value)[] fields) =>
        await Post(path, Sign(fields));

    public async Task<JsonObject> Post(string path, string body)
    {
        using var reply = await Send(path, body);
        return JsonNode.Parse(await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!.AsObject();
    }

    public Task<HttpResponseMessage> Send(string path, string body) =>
        line.PostAsync(path, new StringContent(body, Encoding.ASCII, "application/x-www-form-urlencoded"));

    public string Sign(params (string Name, string Value)[] fields)
    {
        var form = new HttpForm();
        (string, string)[] identity =
        [
            ("assetVersion", DataVersion),
            ("clientVersion", "1.0"),
            ("platform", "android"),
            ("platformId", platformId),
            ("sessionKey", SessionKey),
        ];
        foreach (var (name, value) in fields.Concat(identity).OrderBy(field => field.Item1, StringComparer.Ordinal))
            form.AddField(name, WebUtility.UrlEncode(value).Replace("*", "%2A").Replace("(", "%28").Replace(")", "%29"));

        var body = Encoding.ASCII.GetString(form.Data);
        var signed = System.Text.RegularExpressions.Regex.Replace(body, "%[a-f0-9]{2}", escape =>
            escape.Value.ToUpperInvariant()
        );
        var signature = HMACSHA1.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(signed + secret));
        return $"{body}&signature={Uri.EscapeDataString(Convert.ToBase64String(signature))}";
    }

    public void Dispose() => line.Dispose();
}
