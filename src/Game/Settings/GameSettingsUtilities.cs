using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public static class GameSettingsUtilities
{
    /// <summary>The address of the help page, with the facts about the player's computer that the support needs.</summary>
    public static string GetZenDeskUrl(string userId)
    {
        (string Key, string Value)[] details =
        [
            ("deviceModel", ThisDevice.Model),
            ("deviceOS", ThisDevice.System),
            ("version", ApplicationUtilities.version),
            ("playerId", userId),
            ("platform", BuildConfig.PLATFORM.ToLowerInvariant()),
        ];
        var query = string.Join('&', details.Select(detail => $"{detail.Key}={Uri.EscapeDataString(detail.Value)}"));
        return $"{Stage.Current.Get<InfoPages>().Server}hc/en-us?{query}";
    }
}
