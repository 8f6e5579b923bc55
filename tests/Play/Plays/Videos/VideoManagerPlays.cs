namespace Vantor.Play;

public static class VideoManagerPlays
{
    [Play("A service that repeats a reward pays it once, and a failure is told at once and again when the time is up")]
    public static void OutsideService(Player player)
    {
        player.Start(Saves.Season3);
        var (videos, service, heard) = (new VideoAdsManager(), new FakeVideoService(), new List<string>());
        videos.onAdReady += (type, isReady) => heard.Add($"{type} ready: {isReady}");
        videos.onRewardReceived += (type, name, amount) => heard.Add($"{type} pays {amount} {name}");
        videos.onAdFailedToPlay += (type, _) => heard.Add($"{type} can't play");
        videos.onAdFailedToShow += (type, _) => heard.Add($"{type} didn't come");

        videos.InitializeAdService(service, 2, 3600, 3, 7200);
        Hears("Multiplier ready: False"); // until a video is asked for

        videos.Show(VideoAdRewardType.Currency);
        service.Open();
        var placement = AdvertisingApiKeys.instance.currencyAdUnitId[0];
        service.Reward(placement);
        player.Wait(2);
        service.Reward(placement);
        player.Wait(VideoAdsManager.TIMEOUT);
        Hears("Currency ready: False", "Currency pays 1 Reward");

        videos.Show(VideoAdRewardType.OfflineMultiplier);
        service.Fail();
        Hears("OfflineMultiplier can't play");
        player.Wait(VideoAdsManager.TIMEOUT + 0.1f);
        Hears("OfflineMultiplier didn't come");

        void Hears(params string[] expected)
        {
            Assert.Equal(expected, heard);
            heard.Clear();
        }
    }
}
