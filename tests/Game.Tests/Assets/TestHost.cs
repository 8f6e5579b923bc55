/*
 * Stands in for the network in asset tests by answering requests from a dictionary of files.
 * Publish fills it with bundles and their manifest, and Send looks a path up after applying the
 * faults a test has set. Requests are noted before the faults, so lost and silent ones are listed
 * too.
 */
using System.Globalization;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>An asset host whose bundles, faults and silences a test decides.</summary>
internal sealed class TestHost : HttpTransport
{
    public const string Address = "http://assets/";

    private readonly Dictionary<string, byte[]> files = [];

    /// <summary>Which addresses can't be reached.</summary>
    public Func<string, bool> IsLost { get; set; } = _ => false;

    /// <summary>The line stays open, but nothing comes.</summary>
    public Func<string, bool> IsSilent { get; set; } = _ => false;

    /// <summary>
    /// Applied to the body of a GET only, manifests included.
    /// </summary>
    public Func<byte[], byte[]> Damage { get; set; } = bytes => bytes;

    /// <summary>"GET 1.0/Remote/global/art", since the last look.</summary>
    public List<string> Requests { get; } = [];

    public string[] TakeRequests()
    {
        string[] all = [.. Requests];
        Requests.Clear();
        return all;
    }

    public void Put(string path, byte[] bytes) => files[path] = bytes;

    public void Publish(string version, params (string Name, byte[] Bytes)[] bundles) => Publish(version, "Remote", bundles);

    public void Publish(string version, string source, (string Name, byte[] Bytes)[] bundles)
    {
        foreach (var (name, bytes) in bundles)
            files[$"{version}/{source}/{name}"] = bytes;
        // The manifest lies under the source's name twice, as in "1.0/Remote/Remote". Publishing a
        // version again replaces it, but bundles it no longer lists can still be fetched.
        files[$"{version}/{source}/{source}"] = TestBundle.Manifest(bundles);
    }

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var path = request.Url[Address.Length..].Replace("AssetBundles/Android/", "", StringComparison.Ordinal);
        // The connection test's address is answered before the noting, so it never shows up in
        // Requests.
        if (path == "up")
            return IsLost(path) ? throw new IOException("unreachable") : Task.FromResult(new HttpReply(200, []));

        Requests.Add($"{request.Method} {path}");
        if (IsLost(path))
            throw new IOException("unreachable");
        // Nobody completes this task, so the caller has to give up by itself.
        if (IsSilent(path))
            return new TaskCompletionSource<HttpReply>().Task;
        if (!files.TryGetValue(path, out var bytes))
            return Task.FromResult(new HttpReply(404, []) { Reason = "Not Found" });

        // What the game sees until the next frame.
        (request.Progress.Expected, request.Progress.Received) = (bytes.Length, bytes.Length / 2);
        // The length is that of the undamaged file, also for HEAD, whose body is empty.
        var length = KeyValuePair.Create("Content-Length", bytes.Length.ToString(CultureInfo.InvariantCulture));
        return Task.FromResult(new HttpReply(200, request.Method == "HEAD" ? [] : Damage(bytes)) { Headers = [length] });
    }
}
