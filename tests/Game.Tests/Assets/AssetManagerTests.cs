/*
 * Checks how the game's asset bundles are downloaded, verified, kept, loaded and released. A
 * TestHost plays the server and can be made lost, silent or damaging, and an AssetRun plays one
 * run of the game on a folder. Its calls return the message of a failure, or null when all went
 * well, which is why so many assertions expect null. Start only gets the manifest ready, while
 * StartAndUpdate also fetches the bundles. Restart goes on with a copy of the folder but the same
 * host.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class AssetManagerTests : IDisposable
{
    /// <summary>
    /// Not readonly, since Restart moves the test to a copy.
    /// </summary>
    private string folder = Directory.CreateTempSubdirectory("assets-").FullName;
    private readonly TestHost host = new();
    private AssetRun run;

    public AssetManagerTests()
    {
        host.Publish("1.0", AssetRun.Bundle("art", "art 1"), AssetRun.Bundle("views", "views 1"));
        run = new AssetRun(folder, host);
    }

    /// <summary>
    /// The run goes first, so that it no longer uses the files when the folder is deleted. Restart
    /// calls this too, for the folder it leaves behind.
    /// </summary>
    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void An_update_downloads_only_what_changed_also_while_the_game_runs()
    {
        Assert.Null(run.StartAndUpdate("1.0"));
        Assert.Equal(("art 1", "views 1"), (run.Read("art"), run.Read("views")));

        host.Publish("1.1", AssetRun.Bundle("art", "art 2"), AssetRun.Bundle("views", "views 1"));
        host.TakeRequests();
        Assert.Null(run.StartAndUpdate("1.1"));
        // The manifest shows that only art has another hash, so views stays as it is.
        Assert.Equal(["GET 1.1/Remote/Remote", "GET 1.1/Remote/global/art"], host.TakeRequests());
        Assert.Equal(("art 2", "views 1"), (run.Read("art"), run.Read("views")));
        Assert.Equal("1.1", run.Assets.GetOnlineAssetVersion("Remote"));

        Restart();
        Assert.Null(run.StartAndUpdate("1.0"));
        // The version reached last is remembered, so a start that names the older 1.0 still asks
        // for 1.1.
        Assert.Equal(["GET 1.1/Remote/Remote"], host.TakeRequests());
        Assert.Contains("two to four whole numbers", run.Start("newest"), StringComparison.Ordinal);
    }

    [Fact]
    public void The_game_does_without_the_bundles_that_are_switched_off()
    {
        var (source, characters) = (new LocalAssetSource { name = "Remote" }, new CharacterBundleGenerator());
        var data = new AssetManagerData(new Dictionary<AssetBundleGeneratorBase, AssetSourceBase> { [characters] = source });
        Assert.Equal([CharacterBundleGenerator.Bundle], data.GetBundlesOf(source));

        // The flag is read at each question, so a generator can be switched off after the data was
        // made.
        characters.isEnabled = false;
        Assert.Empty(data.GetBundlesOf(source));
    }

    [Fact]
    public void A_bundle_from_an_address_of_its_own_belongs_to_those_who_asked_for_it()
    {
        Assert.Null(run.StartAndUpdate("1.0"));
        // Lies outside the manifest, so no source knows this bundle.
        host.Put("extra", AssetRun.Bundle("extra", "extra 1").Bytes);
        var bundles = new List<AssetBundle>();
        for (var i = 0; i < 2; i++)
            Assert.Null(
                run.Finish(
                    (done, fail) =>
                        run.Assets.DownloadBundleFromURL(
                            TestHost.Address + "extra",
                            bundle =>
                            {
                                bundles.Add(bundle);
                                done();
                            },
                            fail
                        )
                )
            );

        // Both callers get the same object; the second one doesn't load the bundle anew.
        Assert.Same(bundles[0], bundles[1]);
        Assert.True(bundles[0].Contains(AssetRun.NameOf("extra")));
        // The bundle must not mix with the game's own: its asset can be found through the bundle
        // but not by a search through all assets.
        Assert.False(run.Assets.HasAsset(AssetRun.NameOf("extra")));
        Assert.Null(run.Read("extra"));
    }

    [Fact]
    public void Without_its_host_the_game_goes_on_with_the_last_good_bundles()
    {
        host.IsLost = _ => true;
        // Nothing is on the disk yet, so there is nothing to fall back on.
        Assert.Contains("No local or online manifest could be found", run.Start("1.0"), StringComparison.Ordinal);
        host.IsLost = _ => false;
        Assert.Null(run.StartAndUpdate("1.0"));

        // Lost in the middle of an update.
        host.Publish("1.1", AssetRun.Bundle("art", "art 2"), AssetRun.Bundle("views", "views 2"));
        host.IsLost = path => path.EndsWith("views", StringComparison.Ordinal);
        Assert.Contains("views could not be downloaded. Error: unreachable", run.StartAndUpdate("1.1"), StringComparison.Ordinal);

        host.IsLost = _ => true;
        Restart();
        Assert.Null(run.StartAndUpdate("1.1"));
        // Art may have arrived before views failed, but both must still be the old ones. New art
        // beside old views would be a mix that was never published.
        Assert.Equal(("art 1", "views 1"), (run.Read("art"), run.Read("views")));

        host.IsLost = _ => false;
        Restart();
        Assert.Null(run.StartAndUpdate("1.1"));
        Assert.Equal(("art 2", "views 2"), (run.Read("art"), run.Read("views")));

        host.IsLost = _ => true;
        Restart();
        Assert.Null(run.StartAndUpdate("1.1"));
        // With the host lost again, the last complete update is now 1.1.
        Assert.Equal("art 2", run.Read("art"));
    }

    [Fact]
    public void A_host_that_says_nothing_counts_as_lost()
    {
        Assert.Null(run.StartAndUpdate("1.0"));
        host.IsSilent = _ => true;
        // The manifest never comes, but the one on the disk will do, so this is no failure.
        Assert.Null(run.StartAndUpdate("1.0"));
        Assert.Equal("art 1", run.Read("art"));

        // Here the manifest does come, but the changed bundle doesn't, and that can't be replaced
        // from the disk.
        host.IsSilent = path => path.EndsWith("art", StringComparison.Ordinal);
        host.Publish("1.1", AssetRun.Bundle("art", "art 2"));
        Assert.Contains("Nothing came for 30 s", run.StartAndUpdate("1.1"), StringComparison.Ordinal);
    }

    [Fact]
    public void Damaged_bundles_are_never_used_and_fetched_again()
    {
        Assert.Null(run.Start("1.0"));
        // One missing byte is enough to change the hash.
        host.Damage = bytes => bytes[..^1];
        Assert.Contains("its hash is another", run.Update(), StringComparison.Ordinal);
        // A bundle that failed the check must not count as downloaded.
        Assert.Empty(run.Assets.GetAllDownloadedBundles());

        host.Damage = bytes => bytes;
        Assert.Null(run.StartAndUpdate("1.0"));
        // Closes the run whose files are overwritten next, and makes the new one look at them
        // afresh.
        Restart();
        foreach (var file in Directory.GetFiles(folder, "*.bundle", SearchOption.AllDirectories))
        {
            File.WriteAllText(file, "rubbish");
        }

        host.TakeRequests();
        Assert.Null(run.StartAndUpdate("1.0"));
        // Every stored bundle is checked at the start, so both are fetched again although the
        // version is the same.
        Assert.Equal(["GET 1.0/Remote/Remote", "GET 1.0/Remote/global/art", "GET 1.0/Remote/global/views"], host.TakeRequests());
        Assert.Equal("art 1", run.Read("art"));

        // With the host lost as well, the stored manifest is the only one left, and its damage has
        // to be reported.
        File.WriteAllText(Path.Combine(folder, "RemoteManifest.dat"), "rubbish");
        host.IsLost = _ => true;
        Assert.Contains("a type other than BundleManifest was found", run.Start("1.0"), StringComparison.Ordinal);
    }

    [Fact]
    public void A_bundle_that_many_want_at_once_comes_once()
    {
        Assert.Null(run.Start("1.0"));
        host.TakeRequests();
        var loaded = 0;
        run.Assets.DownloadBundle("global/art", () => loaded++);
        run.Assets.LoadBundle("global/art", () => loaded++);
        // Bundle names ignore case, so this is the same bundle as above.
        run.Assets.LoadBundle("Global/Art", () => loaded++);
        run.Wait(0.2);
        // Three callbacks but one request: later callers join the transfer that is under way.
        Assert.Equal((3, 1), (loaded, host.TakeRequests().Length));

        // A transfer that was given up must not block a new one.
        run.Assets.LoadBundle("global/views", () => loaded++);
        run.Assets.KillLoadTasks();
        Assert.Null(run.Load("global/views"));
        // The callback of the transfer that was given up must never come, so the count stays at 3.
        Assert.Equal(3, loaded);

        // A name is looked up in the manifests and never used as a path by itself, so it can't
        // lead out of the folder.
        Assert.Contains(
            "global/../../secrets not found in any sources",
            run.Load("global/../../secrets"),
            StringComparison.Ordinal
        );
    }

    [Fact]
    public void Of_two_sources_with_the_same_bundle_the_first_one_delivers()
    {
        host.Publish("1.0", "Other", [AssetRun.Bundle("art", "other art"), AssetRun.Bundle("more", "more")]);
        Restart("Remote", "Other");
        Assert.Null(run.Start("1.0"));
        // Null means success, so the second load runs only after the first went well, and a
        // failure of either is reported.
        Assert.Null(run.Load("global/art") ?? run.Load("global/more"));
        Assert.Equal(("art 1", "more"), (run.Read("art"), run.Read("more")));
    }

    [Fact]
    public void A_released_bundle_leaves_nothing_behind_and_can_be_loaded_again()
    {
        Assert.Null(run.StartAndUpdate("1.0"));
        // The bundle is touched only inside UseArt. A local variable here could keep it alive and
        // spoil the check below.
        var bundle = UseArt();
        run.Assets.UnloadBundleAssets("global/art", removeReferences: true);
        Assert.Equal((false, null), (run.Assets.IsBundleLoaded("global/art"), run.Read("art")));

        // Lets the stage run on, so that nothing from the last frame still holds the bundle.
        run.Wait(0.1);
        GC.Collect();
        // Still alive would mean that some cache or reference was not cleared.
        Assert.False(bundle.IsAlive);

        Assert.Null(run.Load("global/art"));
        Assert.Equal("art 1", run.Read("art"));

        WeakReference UseArt()
        {
            Assert.Equal("art 1", run.Read("art"));
            return new(run.Stage.Get<AssetLibrary>().Bundles.Single(one => one.Name == "global/art"));
        }
    }

    [Fact]
    public void The_player_is_told_how_much_will_come_and_how_much_has()
    {
        Assert.Null(run.Start("1.0"));
        var (art, views) = (AssetRun.Bundle("art", "art 1").Bytes.Length, AssetRun.Bundle("views", "views 1").Bytes.Length);
        var downloads = run.Assets.CreateDownloadHandler(run.Assets.GetBundlesReqiringDownload());

        host.IsLost = path => path.EndsWith("views", StringComparison.Ordinal);
        Assert.Contains("failed at url", AskSizes(), StringComparison.Ordinal);
        host.IsLost = _ => false;
        host.TakeRequests();
        Assert.Null(AskSizes());
        // The size of art was kept from the failed attempt, so only that of views is asked for
        // again.
        Assert.Equal(["HEAD 1.0/Remote/global/views"], host.TakeRequests());
        Assert.Equal(art + views, downloads.cachedBytesToDownload);

        var told = new List<long>();
        // Half of art counts as half its bytes. Once art is complete its full size takes the place
        // of that half and isn't added to it.
        downloads.HandleDownloadProgress("global/art", 0.5f, told.Add);
        void Tell() => told.Add(downloads.GetDownloadedBytes());
        // Tell runs after each bundle, which gives art alone first and then the sum of both.
        Assert.Null(run.Finish((done, fail) => downloads.DoDownloads(done, fail, null, null, Tell)));
        Assert.Equal([(long)MathF.Round(art / 2f), art, art + views], told);
        Assert.Equal(["global/art", "global/views"], run.Assets.GetAllDownloadedBundles());

        string? AskSizes() => run.Finish((done, fail) => downloads.GetBytesToDownload(_ => done(), fail));
    }

    [Fact]
    public void A_reference_loads_its_bundle_once_and_finds_its_asset()
    {
        Assert.Null(run.Start("1.0"));
        var text = new TextReference(AssetRun.NameOf("art"), "global/art");
        // The reference names a bundle that isn't loaded, which is an error and not just a missing
        // asset.
        Assert.Throws<FileNotFoundException>(() => text.asset);

        // Puts the bundle on the disk, so that LoadAsync has only to load it.
        Assert.Null(run.Finish((done, fail) => run.Assets.DownloadBundle("global/art", done, fail)));
        var heard = new List<byte[]?>();
        text.LoadAsync(reference => heard.Add(reference.asset));
        text.LoadAsync(reference => heard.Add(reference.asset));
        run.Wait(0.1);
        Assert.Equal([text.asset, text.asset], heard);

        // A reference without a bundle name searches whatever is loaded.
        var (first, anywhere) = (text.asset, new TextReference(AssetRun.NameOf("art")));
        text.Unload();
        Assert.False(text.IsAssetLoaded);
        // Unload lets go of the reference's own hold only. The bundle is still loaded and gives
        // the same object again.
        Assert.Same(first, text.asset);
        Assert.Same(first, anywhere.asset);
        // Without a bundle name, an asset that nobody has is null and throws nothing.
        Assert.Null(new TextReference("gone").asset);
        Assert.Empty(run.Log);
    }

    [Fact]
    public void A_reference_forgets_its_asset_with_the_bundle()
    {
        Assert.Null(run.StartAndUpdate("1.0"));
        var (art, views) = (new TextReference(AssetRun.NameOf("art")), new TextReference(AssetRun.NameOf("views")));
        art.Load();
        views.Load();

        run.Assets.UnloadBundleAssets("global/views", removeReferences: true);
        // Only the references into the released bundle are cleared.
        Assert.Equal((true, false), (art.IsAssetLoaded, views.IsAssetLoaded));

        host.Publish("1.1", AssetRun.Bundle("art", "art 2"), AssetRun.Bundle("views", "views 1"));
        Assert.Null(run.StartAndUpdate("1.1"));
        // The update replaced the bundle under a reference that had loaded its asset, which must
        // not go on showing the old bytes.
        Assert.Equal("art 2"u8.ToArray(), art.asset);
    }

    [Fact]
    public void A_start_without_a_version_spoils_no_later_one()
    {
        var preferences = run.Stage.Get<Preferences>();
        const string key = "Remote" + OnlineAssetSource.LAST_VERSION_PREFS;
        host.Publish("", AssetRun.Bundle("art", "art 0"));
        Assert.Null(run.Start(""));
        // A start without a version must not be remembered as the last one.
        Assert.False(preferences.Has(key));

        // A stored version that can't be read is passed over in favour of the one that was asked
        // for.
        preferences.SetString(key, "damaged");
        Assert.Null(run.StartAndUpdate("1.0"));
        Assert.Equal("art 1", run.Read("art"));
    }

    /// <summary>
    /// Units go by 1024 with at most two decimals: 5,000,000 / 1,048,576 is 4.77. GB is the largest
    /// unit, so 5 × 1024 GB stay 5120 GB, and 500 bytes told in MB round to 0.
    /// </summary>
    [Theory]
    [InlineData(1023, false, "1023 B")]
    [InlineData(1024, false, "1 KB")]
    [InlineData(1536, false, "1.5 KB")]
    [InlineData(5_000_000, false, "4.77 MB")]
    [InlineData(5L << 40, false, "5120 GB")]
    [InlineData(1048576, true, "1 MB")]
    [InlineData(500, true, "0 MB")]
    public void Sizes_are_short_to_read(long bytes, bool inMB, string text) =>
        Assert.Equal(text, AssetBundleUtilities.FormatBytes(bytes, inMB));

    /// <summary>Goes on with what is on the disk now, as after a crash.</summary>
    private void Restart(params string[] sources)
    {
        // The copy is made while the old run is still open, so nothing that it does on closing
        // gets into it. It must also come before Dispose, which deletes the old folder.
        var copy = Directory.CreateTempSubdirectory("assets-").FullName;
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }

        Dispose();
        folder = copy;
        run = new AssetRun(folder, host, sources);
    }

    private sealed class TextReference(string path, string bundleToCheck = "") : AssetReference<byte[]>(path, bundleToCheck);
}
