using System.Net;
using System.Net.Http;
using System.Text.RegularExpressions;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Routing;

namespace Vantor.Server.Tests;

/// <summary>Runs over every route that the server has mapped.</summary>
public sealed class HostileHttpTests : IAsyncLifetime
{
    private static readonly string[] Segments = ["1", "%00", "..%2F..", "%ED%A0%80", "a:b*", new('x', 3000)];

    private static readonly (string Type, string Body)[] Bodies =
    [
        ("multipart/form-data", "x"),
        ("multipart/form-data; boundary=b", "--b\r\nContent-Disposition: form-data\r\n\r\ncut short"),
        ("multipart/form-data; boundary=b", "--b\r\nno header\r\n\r\n\r\n--b--"),
        ("application/x-www-form-urlencoded", "%00=%&=&&signature=%"),
        ("application/x-www-form-urlencoded", string.Join('&', Enumerable.Range(0, 2000).Select(number => $"{number}=1"))),
        ("application/x-www-form-urlencoded; charset=utf-7", "a=1"),
        ("application/json", "null"),
        ("application/json; charset=nothing", "{"),
        (";", ""),
    ];

    private readonly OnlineServices services = OnlineServices.Start(new ServerSettings { Content = HostileValues.ContentFolder });

    public Task InitializeAsync() => Task.CompletedTask;

    public Task DisposeAsync() => services.DisposeAsync().AsTask();

    [Fact]
    public async Task No_address_and_no_body_gives_a_server_error()
    {
        using var line = new HttpClient();
        var requests =
            from route in services.ListRoutes()
            from method in route.Metadata.GetMetadata<HttpMethodMetadata>()?.HttpMethods ?? ["GET"]
            from path in Segments.Select(segment => Regex.Replace(route.RoutePattern.RawText!, "{[^}]*}", segment)).Distinct()
            from body in Bodies
            select (method, path, body);
        foreach (var (method, path, body) in requests.Where(request => request.path.Length < 7000))
        {
            var address = new Uri(
                services.Address.TrimEnd('/') + path,
                new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true }
            );
            using var request = new HttpRequestMessage(new(method), address)
            {
                Content = new ByteArrayContent(System.Text.Encoding.ASCII.GetBytes(body.Body)),
            };
            request.Content.Headers.TryAddWithoutValidation("Content-Type", body.Type);
            request.Headers.ConnectionClose = true;
            using var reply = await line.SendAsync(request);
            Assert.True(
                reply.StatusCode < HttpStatusCode.InternalServerError,
                $"{method} {path} as {body.Type}: {reply.StatusCode}"
            );
        }
    }

    [Fact]
    public async Task No_name_of_a_content_file_gives_a_server_error()
    {
        using var game = new GameClient(services.Address, "me");
        await game.SignIn();
        foreach (var value in HostileValues.Texts)
        {
            using var file = await game.Send("service/getEpisodeData", game.Sign(("id", value)));
            Assert.True(file.StatusCode < HttpStatusCode.InternalServerError, value);
        }
    }

    [Fact]
    public async Task A_long_field_is_refused_before_any_call_keeps_or_repeats_it()
    {
        using var game = new GameClient(services.Address, "me");
        await game.SignIn();
        var reply = await game.Call("service/getServerTime", ("requestTime", new('1', 100_000)));
        Assert.Equal("MALFORMED_DATA", (string?)reply["error"]);
    }
}
