using System.Text.Json;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class InboxTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly TestGame game = new();
    private readonly MessageQueueManager inbox = new();
    private readonly Desk desk = new();
    private readonly BackendManager client;
    private string messages = "";

    public InboxTests()
    {
        client = new BackendConfiguration().Connect(new("http://game", BackendSecrets.Read()));
        // The lambda reads the messages field when a reply is made, so each call carries what
        // Receive stored last.
        stage.Set<HttpTransport>(
            new TestTransport(_ =>
                TestTransport.Reply($$$"""{"success":1,"serverTime":1,"updateServerTime":false,"messages":{ {{{messages}}} }}""")
            )
        );
        inbox.Load(client, game.Actions, game.Timer, game.Currencies, null);
        inbox.SetupDisplay(desk);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_message_waits_for_the_game_shows_once_and_pays_when_it_is_closed()
    {
        // Only the 50 beer of message 7 is paid out. The unknown currency, the NaN and the cash
        // written as a bare number add nothing, and the beer in the global message 8 isn't paid
        // either.
        Receive(
            """
            "7":{"type":"CREDIT","message":"Sorry!","items":{"Currency":{"GoneSince":"1","Beer":"50","Cash":10,"Rum":"NaN"}}},
            "8":{"type":"global","message":"News","items":{"Currency":{"Beer":"1000"}}}
            """
        );
        Assert.Empty(desk.Open);

        inbox.ForceProcessQueue();
        // Message 7 arrives a second time while it is open. It must be neither shown nor paid
        // again, and message 9 has to wait.
        Receive(
            """
            "7":{"type":"credit","message":"Sorry!","items":{"Currency":{"Beer":"50"}}},
            "9":{"type":"credit","message":"More","items":{"Currency":{"Beer":"3"}}}
            """
        );
        Assert.Equal([7, 8], desk.Open.Select(message => message.Id));

        desk.Close();
        Assert.Equal(50, game.Currencies.GetCurrencyAmount("Beer"));
        Assert.Equal([9], desk.Open.Select(message => message.Id)); // it came while the others were read

        // Closing message 9 adds its 3 to the 50; a second payment of message 7 would show here.
        desk.Close();
        Assert.Equal(53, game.Currencies.GetCurrencyAmount("Beer"));
        Assert.Equal(0, game.Cash);
    }

    /// <summary>
    /// An expected null means the constructor threw, and an empty text means the message was read
    /// but brings neither crate nor offer. The purchase of product 12 brings its offer only when
    /// items are present.
    /// </summary>
    [Theory]
    [InlineData("""{"type":"credit","message":"","items":{"Gacha":{}}}""", null)]
    [InlineData("""{"type":"letter","message":""}""", null)]
    [InlineData("""{"type":"7","message":""}""", null)]
    [InlineData("""{"type":"credit","message":null}""", null)]
    [InlineData("""{"type":"purchase","message":"","extraData":{"rewardType":"offer","productDataId":12}}""", "")]
    [InlineData(
        """{"type":"purchase","message":"","extraData":{"rewardType":"offer","productDataId":12},"items":{}}""",
        "offer 12"
    )]
    [InlineData("""{"type":"purchase","message":"","extraData":{"rewardType":"offer"},"items":{}}""", null)]
    [InlineData("""{"type":"credit","message":"","extraData":{"rewardType":"gacha","rewardId":"Crate"}}""", "crate Crate")]
    public void Messages_bring_crates_and_offers_or_cannot_be_read(string json, string? brings)
    {
        var read = Read();
        Assert.Equal(
            brings,
            read is null ? null
                : read.offer is { } offer ? $"offer {offer.productId}"
                : read.gacha is { } crate ? $"crate {crate.gachaId}"
                : ""
        );

        MessageQueuePayload? Read()
        {
            try
            {
                return new(1, JsonElement.Parse(json));
            }
            catch (Exception exception) when (exception is not InvalidOperationException)
            {
                // JsonElement throws InvalidOperationException when a value is of the wrong kind.
                // The filter lets that one through, so the test fails if a message is refused that
                // way instead of by a deliberate check.
                return null;
            }
        }
    }

    private void Receive(string entries)
    {
        messages = entries;
        // The call isn't awaited; the step that follows lets it run and delivers the reply.
        client.MakeServiceCallAsync("service/x", null, null);
        stage.Step(0.1);
    }

    /// <summary>Where messages lie until the player closes them.</summary>
    private sealed class Desk : NoScreens
    {
        public List<(int Id, Action Close)> Open { get; } = [];

        public void Close()
        {
            // The list is copied and cleared before the callbacks run, because closing a message
            // can open the next one. Otherwise the loop would run over a changing list, or the new
            // message would be cleared with the old ones.
            var read = Open.ToArray();
            Open.Clear();
            foreach (var (_, close) in read)
                close();
        }

        public override void ShowMessage(MessageQueuePayload message, Action onClosed) => Open.Add((message.id, onClosed));
    }
}
