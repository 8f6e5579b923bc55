using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>
/// What the game learns from its server instead of from content files: the settings of its balance, and when events run.
/// </summary>
public static class SettingsFile
{
    private const string FileName = "settings.json";

    public static void Write(ContentBuild build)
    {
        var source = Path.Combine(build.ContentFolder, FileName);
        if (build.Check("settings", () => Check(source, build.Records)))
            File.Copy(source, Path.Combine(build.OutputFolder, FileName), overwrite: true);
    }

    private static void Check(string file, IDataManager records)
    {
        try
        {
            var settings = JsonNode.Parse(File.ReadAllText(file))!;
            foreach (var setting in settings["gameSettings"]!.AsObject())
                _ = setting.Value!.GetValue<long>();
            CheckPrices(file, settings["prices"], records);
            foreach (var running in settings["events"]!.AsArray())
            {
                var content = records.GetData<VantorContentData>(running!["contentId"]!.GetValue<string>());
                if (
                    !content.isEvent
                    || running["days"]!.GetValue<double>() <= 0
                    || running["daysShownBefore"]!.GetValue<double>() < 0
                )
                    throw new ContentFaultException(file, 1, $"{content.id} is no event, or never runs");
            }
        }
        catch (Exception problem)
            when (problem is JsonException or NullReferenceException or InvalidOperationException or DataException)
        {
            throw ContentFaultException.In(file, problem);
        }
    }

    /// <summary>A product for real money that has no price could never be bought.</summary>
    private static void CheckPrices(string file, JsonNode? prices, IDataManager records)
    {
        var listed = records
            .GetAllData<IProductData>()
            .Where(product => product is { isActive: true, isPremium: true })
            .SelectMany(product => product.platformProductIds ?? []);
        if (listed.FirstOrDefault(product => !(prices?[product.productId]?.GetValue<decimal>() > 0)) is { } unpriced)
            throw new ContentFaultException(file, 1, $"{unpriced.productId} has no price");
    }
}
