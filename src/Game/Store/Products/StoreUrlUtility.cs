using Tessaro.Engine;

namespace Vantor;

public static class StoreUrlUtility
{
    public static StoreUrlConfig StoreUrlConfig
    {
        get => Stage.Current.Get<Holder>().Config;
        set => Stage.Current.Get<Holder>().Config = value;
    }

    /// <summary>Opens the page on which the game can be rated.</summary>
    public static void OpenStorePage() => Stage.Current.Get<InfoPages>().Open(StoreUrlConfig.PlatformSpecificUrl);

    private sealed class Holder
    {
        public StoreUrlConfig Config { get; set; } = null!;
    }
}

/// <summary>The game's page in each app store: a page of the server by its name, or a web address.</summary>
[Authored]
public sealed class StoreUrlConfig : DataAsset
{
    public string appStore = "";
    public string playStore = "";

    public string PlatformSpecificUrl => playStore;
}
