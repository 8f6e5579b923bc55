using Tessaro.Core;
using Tessaro.Engine;
using Vantor.ContentTools;

namespace Vantor.Play;

/// <summary>An A/B test from its folder to the player's screen, by way of the packer and the asset host.</summary>
public static class ABTestPlay
{
    private const string Test = "green-night";

    private static readonly Colour Green = Colour.Parse("#0A5C2B");

    [Play("An A/B test is downloaded in the running game; from the next start on it changes a view and a setting")]
    public static void ABTest(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var served = Directory.CreateDirectory(
            Path.Combine(player.Stage.Get<DataFolders>().Package, "content", "AssetBundles", "Android", "ABTests")
        );
        try
        {
            Pack(served.FullName);
            Download(player);
        }
        finally
        {
            Array.ForEach(served.GetFiles(Test + "*"), file => file.Delete());
        }

        player.Game.HardReset();
        player.WaitUntil(() => !player.IsInGame, "reset");
        player.WaitForGame();
        SeeTest(player);

        player.Launching += _ => ABTestManager.instance.InitializeLocal(null);
        player.CloseAndRestart();
        SeeTest(player);
    }

    private static void Pack(string output)
    {
        var folder = Directory.CreateTempSubdirectory("ab-test-").FullName;
        try
        {
            var content = Directory.CreateDirectory(Path.Combine(folder, "AssetBundles", "_ABTests", Test)).FullName;
            File.WriteAllText(Path.Combine(folder, "AssetBundles", "pictures.xml"), "<pictures/>");
            File.WriteAllText(Path.Combine(content, "VantorConfig.asset.diff"), """{ "_idleStateTimePeriod": 7200 }""");
            File.WriteAllText(
                Path.Combine(content, "Underlay.xml"),
                """
                <records>
                  <DialogUnderlayViewData>
                    <DialogUnderlayView size="100% 100%"><Sprite field="image" size="100% 100%" colour="#0A5C2B"/></DialogUnderlayView>
                  </DialogUnderlayViewData>
                </records>
                """
            );

            var build = new ContentBuild(folder, Path.Combine(folder, "out"));
            new AssetBundles().Run(build);
            Assert.True(build.Report.isSuccess, build.Report.Summary().ToString());
            Folders.Copy(Path.Combine(build.OutputFolder, "AssetBundles", "Android", "ABTests"), output);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Download(Player player)
    {
        var (tests, size) = (ABTestManager.instance, 0L);
        var end = player.Stage.Clock.UtcNow.AddYears(1).ToUnixSeconds();
        var url = $"{player.Server.Address}AssetBundles/Android/{Settings(player).assetBundleVersion}/ABTests/{Test}";
        player.WaitUntil(() => ConnectionTester.isConnected, "connection");
        tests.InitializeRemote([new ABTestArgs(url, end)], null, Fail);
        player.WaitUntil(() => tests.initialized, "list of tests");
        tests.GetBytesToDownload(bytes => size = bytes, Fail);
        player.WaitUntil(() => size > 0, "size");
        tests.DoDownloads(Fail);
        player.WaitUntil(() => !tests.isDownloading, "test");
        Assert.Equal(size, tests.GetDownloadedBytes());

        static void Fail(Exception problem) => throw new PlayFailedException(problem.Message);
    }

    private static GameSettings Settings(Player player) => player.Stage.Get<GameSettings>();

    private static void SeeTest(Player player)
    {
        player.Minimise(TimeSpan.FromHours(1));
        player.Wait(1);
        Assert.False(player.Sees<WelcomeBackDialog>()); // the test greets only after two hours

        player.Services.screenController.ShowQuitDialog();
        player.See<QuitDialog>();
        player.Wait(0.5f);
        player.Shot("underlay");
        var underlay = player.Stage.Root.GetBelow<DialogUnderlayView>().First();
        Assert.Equal(Green with { A = 1 }, underlay.Object.GetBelow<Sprite>().First().Colour with { A = 1 });
        player.Escape();
    }
}
