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
