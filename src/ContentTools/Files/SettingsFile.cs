using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>
/// What the game learns from its server instead of from content files: the settings of its balance, and when events run.
/// </summary>
public sealed class SettingsFile(ContentBuild build)
{
    private const string FileName = "settings.json";

    /// <summary>The server counts with these; all others are for the game, which passes over what it can't use.</summary>
    private static readonly string[] Limits =
    [
        "mainMaxIdleTime",
        "mainOfflineAdMultiplier",
        "eventMaxIdleTime",
        "eventOfflineAdMultiplier",
    ];

    private readonly string source = Path.Combine(build.ContentFolder, FileName);

    public void Write()
    {
        if (build.Check("settings", Check))
            File.Copy(source, Path.Combine(build.OutputFolder, FileName), overwrite: true);
    }

    private void Check()
    {
        try
        {
            var settings = JsonNode.Parse(File.ReadAllText(source));
            var balance = Get<JsonObject>(settings, "gameSettings");
            foreach (var name in Limits.Where(balance.ContainsKey))
                Get<long>(balance, name);

            CheckPrices(Get<JsonObject>(settings, "prices"), Get<JsonObject>(settings, "pocketMoney"));
            foreach (var running in Get<JsonArray>(settings, "events"))
                CheckEvent(running);
        }
        catch (JsonException problem)
        {
            throw ContentFaultException.In(source, problem);
        }
    }

    /// <summary>A product for pocket money that has no price could never be bought.</summary>
    private void CheckPrices(JsonObject prices, JsonObject pocketMoney)
    {
        foreach (var amount in new[] { "atFirst", "eachDay" })
            if (Get<int>(pocketMoney, amount) <= 0)
                throw Fault(amount, "must be above 0");

        var sold =
            from product in build.Records.GetAllData<IProductData>()
            where product is { isActive: true, isPremium: true }
            from listed in product.platformProductIds ?? []
            select listed.productId;
        foreach (var id in sold)
            if (Get<int>(prices, id) <= 0)
                throw Fault(id, "must be above 0");
    }

    private void CheckEvent(JsonNode? running)
    {
        var id = Get<string>(running, "contentId");
        if (!build.Records.HasData<VantorContentData>(id) || !build.Records.GetData<VantorContentData>(id).isEvent)
            throw Fault(id, "is no event");
        if (Get<double>(running, "days") <= 0 || Get<double>(running, "daysShownBefore") < 0)
            throw Fault(id, "never runs");
        Get<string>(running, "description"); // the invitation shows it
    }

    private T Get<T>(JsonNode? parent, string name) =>
        (parent as JsonObject)?[name] switch
        {
            T part => part,
            JsonValue value when value.TryGetValue<T>(out var plain) => plain,
            null => throw Fault(name, "is missing"),
            _ => throw Fault(name, "holds something of another kind than it should"),
        };

    private ContentFaultException Fault(string name, string problem) => new([ContentFault.At(source, name, $"{name} {problem}")]);
}
