using Tessaro.Engine;

namespace Vantor;

public static class SortingUtilities
{
    public static SortingConfig sortingConfig
    {
        get => Stage.Current.Get<Current>().Config;
        set => Stage.Current.Get<Current>().Config = value;
    }

    /// <summary>Higher is more precious. A rarity that isn't listed counts as the plainest.</summary>
    public static int GetRarityOrderById(string? rarityId) => Math.Max(0, Array.IndexOf(sortingConfig.rarityIds, rarityId));

    private sealed class Current
    {
        public SortingConfig Config { get; set; } = new();
    }
}

[Authored]
public sealed class SortingConfig : DataAsset
{
    /// <summary>From the plainest to the most precious.</summary>
    [Authored]
    public string[] rarityIds { get; private set; } = [];
}
