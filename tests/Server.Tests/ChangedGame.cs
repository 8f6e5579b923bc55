using System.Globalization;
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>A signed-in game that sends whatever a test makes up, to a server of its own with the test content.</summary>
internal sealed class ChangedGame : IDisposable
{
    public static readonly DateTime Start = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestContent content;
    private string sessionKey = "";

    /// <param name="secondsOfCycle">of the scheme</param>
    /// <param name="otherContent">a folder to play instead of the test content</param>
    public ChangedGame(bool isDebug = false, float secondsOfCycle = 2, string? otherContent = null)
    {
        content = new TestContent(secondsOfCycle);
        Server = new GameServer(new ServerSettings { Content = otherContent ?? content.Folder, Debug = isDebug }, new Random(1));
        Server.Features.Players.SteadyTime = () => SteadyTime;
        SignIn();
    }

    public GameServer Server { get; }

    public string ContentFolder => content.Folder;

    /// <summary>The first event of the settings. The test content has none.</summary>
    public string Fair => Server.Features.Events.Schedule.ContentIds.First();

    /// <summary>The server's time.</summary>
    public DateTime Time { get; set; } = Start;

    /// <summary>The server's time that nobody can set. It matters only when <see cref="Time"/> is set back.</summary>
    public TimeSpan SteadyTime { get; set; }

    /// <summary>What the server has under a save key.</summary>
    public string? this[string key]
    {
        get
        {
            string? value = null;
            WithPlayer(player => value = player.State[key]);
            return value;
        }
    }

    public double Number(string key) => double.Parse(this[key]!, CultureInfo.InvariantCulture);

    public void WithPlayer(Action<Player> use) => Server.WithPlayerOf("me", use);

    /// <summary>As after a restart, which forgets the last session.</summary>
    public void SignIn()
    {
        sessionKey = "";
        sessionKey = (string)Call("service/loadUser", [])["user"]!["sessionKey"]!;
    }

    /// <returns>The state that the server tells.</returns>
    public JsonObject Begin(string contentId) =>
        Do([Action("VantorBeginContentAction", new { contentId }, wantsAnswer: true)])["actionData"]![0]!.AsObject();

    /// <summary>Sends deeds as <see cref="Actions"/> reads them.</summary>
    /// <returns>The results of the batch, which must have been taken.</returns>
    public JsonObject Do(string deeds, string state = "{}") => ResultsOf(Send(Guid.NewGuid().ToString(), Actions(deeds), state));

    public JsonObject Do(JsonArray actions, string state = "{}") =>
        ResultsOf(Send(Guid.NewGuid().ToString(), actions.ToJsonString(), state));

    public JsonObject Save(string token, string state) => Send(token, "[]", state);

    /// <summary>The reply as it arrives over a line.</summary>
    public JsonObject Send(string token, string actions, string state)
    {
        var fields = new Dictionary<string, string>
        {
            ["token"] = token,
            ["actions"] = actions,
            ["userDelta"] = state,
            ["checksum"] = GameClient.Checksum(state),
        };
        return JsonNode.Parse(Call("service/saveUser", fields).ToJsonString())!.AsObject();
    }

    public JsonObject Call(string path, Dictionary<string, string> fields) =>
        Server.Answer(path, new Dictionary<string, string>(fields) { ["platformId"] = "me", ["sessionKey"] = sessionKey }, Time);

    /// <summary>The actions of deeds such as "Buy, Wait 4, Customers 3". Waiting moves only the actions' timestamps.</summary>
    public string Actions(string deeds)
    {
        var time = UnixTime.ToMilliseconds(Time);
        var actions = new JsonArray();
        foreach (var deed in deeds.Split(", "))
        {
            var count = int.Parse(deed.Split(' ').ElementAtOrDefault(1) ?? "0", CultureInfo.InvariantCulture);
            if (deed.StartsWith("Wait", StringComparison.Ordinal))
                time += count * 1000L;
            else
                actions.Add(ActionOf(deed.Split(' ')[0], count, time));
        }

        return actions.ToJsonString();
    }

    /// <param name="data">an object with the action's fields</param>
    public static JsonObject Action(string name, object data, bool wantsAnswer = false) =>
        new()
        {
            ["name"] = name,
            ["data"] = System.Text.Json.JsonSerializer.SerializeToNode(data),
            ["requiresResponse"] = wantsAnswer,
        };

    public void Dispose() => content.Dispose();

    private static JsonObject ResultsOf(JsonObject reply) =>
        reply["results"]?.AsObject() ?? throw new InvalidOperationException($"Refused: {reply}");

    private JsonObject ActionOf(string deed, int count, long timestamp) =>
        Action(
            deed switch
            {
                "BeginContent" => "VantorBeginContentAction",
                "Buy" => "BuyBusinessAction",
                "Automate" => "AutomateBusinessAction",
                "Customers" => "VantorIncrementBusinessProgressionAction",
                "Collect" or "Bonus" => "VantorCollectFromBusinessAction",
                "Breakpoint" => "VantorClaimBreakpointAction",
                "Goal" => "VantorClaimGoalAction",
                "Follow" => "ClaimSocialRewardAction",
                "Burn" => "VantorAscendAction",
                "Upgrade" => "UpgradeAction",
                "BuyCard" => "PurchaseCardAction",
                "RefreshCards" => "RefreshPurchasableCardsAction",
                "Gift" => "VantorCollectCurrencyFromVideoAdAction",
                "Fair" => "VantorBeginContentAction",
                "Commercial" => "ActivateVideoAdMultiplierAction",
                _ => deed,
            },
            new
            {
                contentId = deed == "Fair" ? Fair : "VantorContent1",
                businessId = deed == "Buy" && count > 0 ? $"VantorScheme{count}" : "VantorScheme1",
                seasonId = "Episode1",
                timestamp,
                count,
                skipTimeCheck = deed == "Bonus",
                breakpointLevel = count,
                upgradeableId = $"Currency{count}",
                cardId = $"Currency{count}",
                cards = new[] { new { currencyId = "Currency101", amount = count } },
                subsource = "Currency101",
                inputCurrencyId = $"Currency{count}",
                activeIndex = count,
                slotIndex = 0,
                goalId = $"Goal{count}",
                socialRewardId = $"Page{count}",
                rewards = new { },
            }
        );
}
