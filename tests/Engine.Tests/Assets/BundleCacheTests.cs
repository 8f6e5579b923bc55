using System.Threading;
using System.Threading.Tasks;

namespace Tessaro.Engine.Tests;

public sealed class BundleCacheTests : IDisposable
{
    private const string Common = "http://host/assets/1.2/remote/global/common";

    private static readonly byte[] First = [1, 2, 3];
    private static readonly byte[] Second = [4, 5];

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly Host host = new() { Reply = First };
    private readonly BundleCache cache;

    public BundleCacheTests()
    {
        stage.Set<HttpTransport>(host);
        cache = stage.Get<BundleCache>();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_bundle_is_downloaded_once_also_when_its_server_moves()
    {
        Assert.Equal(First, Get(Common, First).Bytes);
        Assert.Equal(First, Get(Common.Replace("host", "other:81"), First).Bytes);

        Assert.Equal(1, host.Calls);
        Assert.True(cache.Contains(Common, BundleHash.Of(First)));
    }

    [Fact]
    public void A_new_version_is_downloaded_and_replaces_the_old_one_when_told()
    {
        Get(Common, First);
        host.Reply = Second;
        Get(Common, Second);
        Assert.True(cache.Contains(Common, BundleHash.Of(First)));

        cache.RemoveOthers(Common, BundleHash.Of(Second));
        Assert.False(cache.Contains(Common, BundleHash.Of(First)));
        Assert.True(cache.Contains(Common, BundleHash.Of(Second)));

        cache.RemoveBelow("http://host/assets/1.2/remote/");
        Assert.False(cache.Contains(Common, BundleHash.Of(Second)));
    }

    [Fact]
    public void Damage_on_the_way_is_an_error_and_damage_on_the_disk_is_downloaded_again()
    {
        host.Reply = Second;
        Assert.Contains("hash", Get(Common, First).Error);

        host.Reply = First;
        Get(Common, First);
        var file = Assert.Single(Directory.GetFiles(stage.Get<DataFolders>().Persistent, "*", SearchOption.AllDirectories));
        File.WriteAllBytes(file, [9]);
        Assert.Equal(First, Get(Common, First).Bytes);
    }

    [Theory]
    [InlineData("http://host/..%2F..%2Fescaped")]
    [InlineData("http://host/a/../../escaped")]
    [InlineData("http://host/..\\..\\escaped")]
    public void No_address_leads_out_of_the_cache(string url)
    {
        Get(url, First);

        var file = Assert.Single(Directory.GetFiles(stage.Get<DataFolders>().Persistent, "*", SearchOption.AllDirectories));
        Assert.StartsWith(Path.Combine(stage.Get<DataFolders>().Persistent, "downloads") + Path.DirectorySeparatorChar, file);
        Assert.True(cache.Contains(url, BundleHash.Of(First)));
    }

    private BundleDownload Get(string url, byte[] expected)
    {
        var download = cache.Get(url, BundleHash.Of(expected));
        stage.Step(0.1);
        Assert.True(download.IsDone);
        return download;
    }

    private sealed class Host : HttpTransport
    {
        public byte[] Reply { get; set; } = [];

        public int Calls { get; private set; }

        public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
        {
            Calls++;
            return Task.FromResult(new HttpReply(200, Reply));
        }
    }
}
