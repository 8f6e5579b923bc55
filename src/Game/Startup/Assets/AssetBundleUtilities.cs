/*
 * Builds the names of data bundles from fixed parts joined by an underscore, and turns byte counts
 * into text for the player.
 */
using System.Globalization;

namespace Vantor;

public static class AssetBundleUtilities
{
    public const string SEPARATOR = "_";
    public const string PREFIX_TYPE_DATA = "data";
    public const string GLOBAL_KEY = "global";
    public const string CONTENT_KEY = "contents";
    public const string EPISODE_KEY = "episodes";
    public const string SCHEME_KEY = "schemes";
    public const string GOAL_KEY = "goals";
    public const string BREAKPOINTS_KEY = "breakpoints";
    public const string CHARACTER_KEY = "characters";
    public const string REWARD_KEY = "rewards";
    public const string CURRENCY_KEY = "currency";
    public const string RARITY_KEY = "rarities";
    public const string PLOTPOINT_KEY = "plotpoints";
    public const string CORE_KEY = "core";

    private static readonly string[] Units = ["B", "KB", "MB", "GB"];

    public static string GetGlobalDataBundleName() => PREFIX_TYPE_DATA + SEPARATOR + GLOBAL_KEY;

    public static string GetContentDataBundleName(string contentId) => PREFIX_TYPE_DATA + SEPARATOR + contentId;

    /// <summary>
    /// For the content "a" and the episode "b" this gives "data_a_b".
    /// </summary>
    public static string GetEpisodeDataBundleName(string contentId, string episodeId) =>
        GetContentDataBundleName(contentId) + SEPARATOR + episodeId;

    /// <summary>"4.77 MB": a size as the player reads it.</summary>
    /// <param name="inMB">in megabytes, however small it is</param>
    public static string FormatBytes(long byteSize, bool inMB)
    {
        if (inMB)
            return Format(byteSize / (1024.0 * 1024), "MB");
        if (byteSize < 1024)
            return Format(byteSize, Units[0]);

        var unit = 1;
        // Whole divisions by 1024 until less than 1024 KB is left for the last one, which keeps
        // the fraction: 5,000,000 becomes 4882, then 4.77 MB. The loop stops at the last unit, so
        // 5 TB reads 5120 GB.
        for (; byteSize >= 1024 * 1024 && unit < Units.Length - 1; unit++)
            byteSize /= 1024;
        return Format(byteSize / 1024.0, Units[unit]);
    }

    /// <summary>
    /// Shows at most two decimals and drops zeros at the end, so 1536 bytes read "1.5 KB". The
    /// decimal sign follows the player's culture.
    /// </summary>
    private static string Format(double value, string unit) =>
        string.Format(CultureInfo.CurrentCulture, "{0:0.##} {1}", value, unit);
}
