/*
 * Checks A/B tests, whose bundles are downloaded beside the game's own and replace single assets.
 * StartLocal begins with the tests that are on the disk, StartRemote with a list as a server would
 * send it, and both first bring the game itself up to version 1.0. Since all runs of a test share
 * one folder and one host, a second run shows what the next start finds. Each run must be disposed
 * before the next begins.
 */
using System.Text;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ABTestTests : IDisposable
{
    /// <summary>
    /// Far enough ahead that a test with this end is still running.
    /// </summary>
    private const long Later = 4_000_000_000;

    private static readonly ABTestArgs Blue = new(TestHost.Address + "tests/blue", Later);

    private readonly string folder = Directory.CreateTempSubdirectory("ab-").FullName;
    private readonly TestHost host = new();

    public ABTestTests()
    {
        host.Publish("1.0", AssetRun.Bundle("art", "plain"));
        // An asset is replaced by its file name alone: neither the folder nor the capitals have to
        // match.
        Publish("blue", ("Elsewhere/ART.txt", "blue"));
    }

    private static ABTestManager Tests => ABTestManager.instance;

    /// <summary>
    /// Holds one line for each installed test, its address and its end with || between them.
    /// </summary>
    private string MetaFile => Path.Combine(folder, "ABTESTS", "ABTests.meta");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_downloaded_test_replaces_an_asset_and_is_there_at_the_next_start()
    {
        using (var run = StartRemote(Blue))
        {
            Assert.Equal("plain", run.Read("art"));
            var sizes = new List<long>();
            // The size is asked for twice, but the host must see only one request, as the first
            // answer is kept.
            for (var i = 0; i < 2; i++)
                Assert.Null(
                    run.Finish(
                        (done, fail) =>
                            Tests.GetBytesToDownload(
                                size =>
                                {
                                    sizes.Add(size);
                                    done();
                                },
                                fail
                            )
                    )
                );
            Assert.Equal(["HEAD tests/blue"], host.TakeRequests());

            Assert.Null(Download(run));
            Assert.Equal("blue", run.Read("art"));
            Assert.Equal([Tests.GetDownloadedBytes(), Tests.GetDownloadedBytes()], sizes);
        }

        // No list of tests is given here, so the replacement can only come from the disk.
        using var next = StartLocal();
        Assert.Equal("blue", next.Read("art"));
    }

    [Fact]
    public void An_unchanged_test_gets_its_new_end_and_a_changed_one_is_downloaded_again()
    {
        Install(Blue);
        using (var run = StartRemote(Blue with { timeout = Later + 1 }))
        {
            // The manifest shows the same hash as before, so the bundle itself isn't fetched
            // again.
            Assert.Equal(["GET tests/blue.manifest"], host.TakeRequests());
            Assert.Equal("blue", run.Read("art"));
            Assert.Equal([$"{Blue.url}||{Later + 1}"], File.ReadAllLines(MetaFile));
        }

        // Other contents give the manifest another hash, which is what makes the installed bundle
        // out of date.
        Publish("blue", ("art.txt", "bluer"));
        using var next = StartRemote(Blue);
        Assert.Null(Download(next));
        Assert.Equal("bluer", next.Read("art"));
    }

    /// <summary>
    /// An end in the past, one that is no number and one that is missing all count as over.
    /// </summary>
    [Theory]
    [InlineData("||5")]
    [InlineData("||soon")]
    [InlineData("")]
    public void A_test_that_is_over_is_deleted_and_no_other_with_it(string end)
    {
        // The name ends in "blue" too, so a deletion that went by a part of the name would take
        // this test along.
        var similar = new ABTestArgs(TestHost.Address + "tests/darkblue", Later);
        Publish("darkblue", ("art.txt", "dark"));
        Install(Blue, similar);
        // The empty line must be skipped without harm to the line after it.
        File.WriteAllLines(MetaFile, [Blue.url + end, "", similar.Serialized]);

        using var run = StartLocal();

        Assert.Equal("dark", run.Read("art"));
        Assert.Equal([similar.Serialized], File.ReadAllLines(MetaFile));
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(MetaFile)!, "blue*"));
    }

    /// <summary>
    /// The last part of the address becomes a file name, so it may have no extension, lead to
    /// another folder or be empty. A line break would also tear the entry in the meta file in two.
    /// </summary>
    [Theory]
    [InlineData("tests/blue.zip")]
    [InlineData("tests/..")]
    [InlineData("tests/..\\blue")]
    [InlineData("tests/")]
    [InlineData("a\nb/blue")]
    public void An_address_that_names_no_plain_file_is_ignored(string path)
    {
        using var run = StartRemote(new ABTestArgs(TestHost.Address + path, Later));

        Assert.Null(Download(run));
        // Not even the manifest is asked for. The requests of the game's own start were cleared
        // before.
        Assert.Empty(host.Requests);
    }

    [Fact]
    public void A_bundle_that_does_not_fit_its_hash_is_not_used()
    {
        // Only the bundle is replaced; the manifest still names the hash of the old one.
        host.Put("tests/blue", TestBundle.Make(("art.txt", "forged")));
        using var run = StartRemote(Blue);

        Assert.Contains("failed to be converted into an AssetBundle", Download(run));
        Assert.Equal("plain", run.Read("art"));
        Assert.Empty(File.ReadAllLines(MetaFile));
    }

    [Fact]
    public void A_diff_changes_only_the_fields_that_it_names()
    {
        // The diff belongs to Build.asset, whatever the capitals. It sets envName, leaves
        // gitBranch alone because it doesn't name it, and must not rename the record.
        Publish("blue", ("Build.asset.diff", """{ "envName": "test", "name": "not a field of the file" }"""));
        using var run = StartRemote(Blue);
        Download(run);
        var record = new JenkinsBuildInfo { name = "Build", gitBranch = "main" };

        Assert.True(Tests.ApplyJSONDiff(record, "Assets/build.asset"));
        Assert.Equal(("Build", "main", "test"), (record.name, record.gitBranch, record.envName));
        Assert.False(Tests.ApplyJSONDiff(record, "Assets/Other.asset"));
    }

    private static string? Download(AssetRun run) =>
        run.Finish(
            (done, fail) =>
            {
                Tests.DoDownloads(fail);
                _ = new Task(Wait());

                System.Collections.IEnumerator Wait()
                {
                    // DoDownloads reports only failures, so the end is found by watching
                    // isDownloading.
                    yield return new Until(() => !Tests.isDownloading);
                    done();
                }
            }
        );

    private void Publish(string name, params (string Name, string Text)[] files)
    {
        var bundle = TestBundle.Make(files);
        host.Put($"tests/{name}", bundle);
        // The manifest names two hashes, of which only the first is that of the bundle. A reader
        // that took the second would turn down every download.
        host.Put(
            $"tests/{name}.manifest",
            Encoding.UTF8.GetBytes($"Hashes:\n  Hash: {BundleHash.Of(bundle)}\n\tHash: {new string('0', 32)}\n")
        );
    }

    private void Install(params ABTestArgs[] tests)
    {
        // Disposing the run leaves the tests on the disk, ready for the next start.
        using var run = StartRemote(tests);
        Assert.Null(Download(run));
    }

    private AssetRun StartLocal() => Start((done, _) => Tests.InitializeLocal(done));

    private AssetRun StartRemote(params ABTestArgs[] tests) => Start((done, fail) => Tests.InitializeRemote(tests, done, fail));

    private AssetRun Start(Action<Action, Action<Exception>> initialize)
    {
        var run = new AssetRun(folder, host);
        Assert.Null(run.StartAndUpdate("1.0"));
        // Drops the requests of the game's own update, so that tests count only those for A/B
        // tests.
        host.TakeRequests();
        Assert.Null(run.Finish(initialize));
        return run;
    }
}
