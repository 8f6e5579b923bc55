using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Play;

public static partial class Saves
{
    /// <summary>Or the newest item would pop up at the start of every play in a late season.</summary>
    private static void MarkNewsAsSeen()
    {
        var file = Path.Combine(Stage.Current.Get<DataFolders>().Package, "content", "news", "news.json");
        var newest = JsonNode.Parse(File.ReadAllText(file))!.AsArray().MaxBy(item => (DateTime)item!["Timestamp"]!)!;
        var item = new HostedNewsItem("", (DateTime)newest["Timestamp"]!, (string)newest["Title"]!, "");
        VantorPlayerPrefs.ResetTitleNewsViewed();
        VantorPlayerPrefs.SetTitleNewsViewedIds(PlayfabTitleNewsManager.GetInternalTitleNewsId(item));
    }
}
