using System.Threading;
using System.Threading.Tasks;

namespace Tessaro.Engine.Tests;

public sealed class BundleCacheTests : IDisposable
{
    private const string Common = "Remote/global/common";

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
    public void A_bundle_is_downloaded_once_also_when_a_new_version_delivers_it_from_elsewhere()
    {
        Assert.Null(Get(Common, First, "http://host/1.2/common"));
        Assert.Null(Get(Common, First, "http://other:81/1.3/common"));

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

        cache.RemoveBelow("Remote");
        Assert.False(cache.Contains(Common, BundleHash.Of(Second)));
    }

    [Fact]
    public void Damage_on_the_way_is_an_error_and_damage_on_the_disk_is_downloaded_again()
    {
        host.Reply = Second;
        Assert.Contains("hash", Get(Common, First));
        Assert.False(cache.Contains(Common, BundleHash.Of(First)));

        host.Reply = First;
        Get(Common, First);
        var file = Assert.Single(Directory.GetFiles(stage.Get<DataFolders>().Persistent, "*", SearchOption.AllDirectories));
        File.WriteAllBytes(file, [9]);
        Assert.Null(Get(Common, First));
        Assert.Equal(First, File.ReadAllBytes(file));
    }

    [Fact]
    public void A_bundle_that_another_program_holds_is_downloaded_again()
    {
        Get(Common, First);
        var file = Assert.Single(Directory.GetFiles(stage.Get<DataFolders>().Persistent, "*", SearchOption.AllDirectories));
        using var backup = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

        Assert.Null(Get(Common, First));
        Assert.Equal(2, host.Calls);
    }

    [Theory]
    [InlineData("../../escaped")]
    [InlineData("/a/../../../escaped")]
    [InlineData("..\\..\\escaped")]
    public void No_name_leads_out_of_the_cache(string name)
    {
        Get(name, First);

        var file = Assert.Single(Directory.GetFiles(stage.Get<DataFolders>().Persistent, "*", SearchOption.AllDirectories));
        Assert.StartsWith(Path.Combine(stage.Get<DataFolders>().Persistent, "downloads") + Path.DirectorySeparatorChar, file);
        Assert.True(cache.Contains(name, BundleHash.Of(First)));
    }

    /// <returns>What went wrong, or null.</returns>
    private string? Get(string name, byte[] expected, string url = "http://host/bundle")
    {
        using var download = cache.Get(name, BundleHash.Of(expected), url);
        stage.Step(0.1);
        Assert.True(download.IsDone);
        return download.Error;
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
