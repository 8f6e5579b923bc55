using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>
/// What the game learns from its server instead of from content files: the settings of its balance, and when events run.
/// </summary>
public sealed class SettingsFile(ContentBuild build)
{
    private const string FileName = "settings.json";
    private const int SecondsOfDay = 24 * 60 * 60;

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
            foreach (var (name, _) in balance)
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
            select (product, listed.productId);
        foreach (var (product, id) in sold)
        {
            if (Get<int>(prices, id) <= 0)
                throw Fault(id, "must be above 0");

            var daysToSave = Math.Ceiling(Get<int>(prices, id) / (double)Get<int>(pocketMoney, "eachDay"));
            if (product is BaseOfferData { endTime: <= 0 } offer && offer.duration < (daysToSave + 1) * SecondsOfDay)
                throw Fault(id, $"takes {daysToSave} days to save: the offer has to last a day longer");
        }
    }

    private void CheckEvent(JsonNode? running)
    {
        var id = Get<string>(running, "contentId");
        if (!build.Records.HasData<VantorContentData>(id) || !build.Records.GetData<VantorContentData>(id).isEvent)
            throw Fault(id, "is no event");
        if (Get<double>(running, "days") <= 0 || Get<double>(running, "daysShownBefore") < 0)
            throw Fault(id, "never runs");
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
