/*
 * Tests the client that signs and sends service calls, sorts replies into answers and errors, and
 * decides when a reply may set the game's clock. A fake transport gives back whatever the reply
 * field holds at that moment, and the stage moves time frame by frame, so a call needs a few steps
 * before its callbacks run. Tests collect what they hear in one list, whose order is part of what
 * they check. Some clock tests use ServerTimeFilter directly, without the client.
 */
using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;

namespace Vantor.Tests;

public sealed class BackendManagerTests : IDisposable
{
    /// <summary>
    /// The unfinished start of a successful reply; tests add their own fields and the closing
    /// brace.
    /// </summary>
    private const string Good = """{"success":1,"serverTime":42,"updateServerTime":true,""";

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly BackendManager client = new BackendConfiguration().Connect(new("http://game", BackendSecrets.Read()));
    private readonly List<string> heard = [];
    private readonly TestTransport line;
    private HttpReply reply = TestTransport.Reply("{}");

    public BackendManagerTests()
    {
        // The function reads the field at each request, so a test can change the reply between two
        // tries of the same call.
        line = new TestTransport(_ => reply);
        stage.Set<HttpTransport>(line);
        // Without retries an error is reported at once; the test of a busy server raises this
        // again.
        client.UpdateMaxRetries(0);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Fields_are_escaped_twice_and_signed_with_their_escapes_in_capitals()
    {
        client.SetSessionKey("key");
        // Given out of order on purpose, since the form must be sorted by name, with the client's
        // own fields in between.
        client.MakeServiceCallAsync("service/x", new() { ["zeta"] = "a b/c~", ["alpha"] = "é*()" }, null);

        var body = Encoding.ASCII.GetString(line.Requests[0].Upload!.Bytes);
        // The second pass escapes the percent signs of the first: "/" becomes %2f and then %252f.
        // A space becomes "+" first and so ends as %2b.
        var form =
            $"alpha=%25c3%25a9%252A%2528%2529&assetVersion=-1&clientVersion=1.0.0&platform=android&platformId={PlayerID.GetPlayerID()}&sessionKey=key&zeta=a%2bb%252fc%257E";
        var secret = BackendSecrets.Read().DecipherAppSecret();
        // The secret is both the key and the end of the signed text. Replacing %2b is enough to
        // put the escapes in capitals, because the only other outer escape here is %25, which has
        // no letters.
        var signature = Convert.ToBase64String(
            HMACSHA1.HashData(Encoding.ASCII.GetBytes(secret), Encoding.ASCII.GetBytes(form.Replace("%2b", "%2B") + secret))
        );

        Assert.Equal("http://game/service/x", line.Requests[0].Url);
        // The signature comes last, outside the sorted fields, and its own escapes are sent in
        // small letters.
        Assert.Equal($"{form}&signature={signature.Replace("+", "%2b").Replace("/", "%2f").Replace("=", "%3d")}", body);
    }

    /// <summary>
    /// Fractions of the server's time are cut off, so 42.9 is told as 42, and the time is heard
    /// before the answer. A text or a number in place of the right type is refused. An error
    /// without a message reads "N/A".
    /// </summary>
    [Theory]
    [InlineData("""{"success":1,"serverTime":42.9,"updateServerTime":true}""", "time 42, answer")]
    [InlineData("""{"success":1,"serverTime":42,"updateServerTime":false}""", "answer")]
    [InlineData(
        """{"success":1,"serverTime":"42","updateServerTime":true}""",
        "MalformedData Key 'serverTime' was not a real or natural number"
    )]
    [InlineData("""{"success":1,"serverTime":42,"updateServerTime":1}""", "MalformedData Key 'updateServerTime' was not a bool")]
    [InlineData("""{"success":1}""", "MalformedData No 'serverTime' received in the response of a failed request")]
    [InlineData("""{"serverTime":42}""", "MalformedData No 'success' key found in the response")]
    [InlineData("""{"success":0}""", "MalformedData No 'error' received in the response of a failed request")]
    [InlineData("""{"success":0,"error":"OUT_OF_SYNC"}""", "OutOfSync N/A")]
    [InlineData("""{"success":0,"error":"UPDATED_BY_ULVO","message":"x"}""", "UpdatedByUlvo x")]
    [InlineData("""{"success":0,"error":"CONNECTION_LOSS","message":"x"}""", "Unknown x")]
    public void Every_reply_ends_in_one_answer_or_one_error(string json, string expected)
    {
        client.onReceiveServerTime += time => heard.Add($"time {time}");
        Assert.Equal(expected, Call(TestTransport.Reply(json)));
    }

    /// <summary>
    /// Here success must be a number, so true is an error as well. Only the kind of error is
    /// compared, as the text after it isn't fixed.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true}""", 200, "ClientError")]
    [InlineData("no JSON", 200, "ClientError")]
    [InlineData("{}", 503, "ServerError")]
    [InlineData("{}", 404, "NetworkError")]
    public void What_is_no_reply_is_an_error(string body, int status, string expected) =>
        Assert.StartsWith(expected, Call(TestTransport.Reply(body, status)));

    [Fact]
    public void What_a_reply_tells_besides_the_answer_comes_first_and_cannot_keep_it_back()
    {
        client.onSeedTokenChange += token => heard.Add($"token {token}");
        client.onMessageQueueItemsReceived += messages =>
            heard.Add("messages " + string.Join(' ', messages.Select(message => message.id)));
        // This listener throws after the first has heard the messages; the token, the milestones
        // and the answer must still arrive.
        client.onMessageQueueItemsReceived += _ => throw new InvalidOperationException("a listener fails");
        client.onEventMilestoneDataReceived += events =>
            heard.Add($"{events[0].contentId} {events[0].milestone} {events[0].rewards[0].max}");
        var hooks =
            Good
            + """
                "seedToken":5,
                "messages":{"0":{"type":"credit","message":""},"abc":{"type":"credit","message":""},"7":{"type":"CREDIT","message":"Hi"},"8":{"type":"credit"}},
                "eventMilestoneData":[{"contentId":7},5,{"contentId":"VantorContent2","milestone":3,"rewards":[{"max":2.5}]},null]}
                """;

        // The order is fixed by the client, not by the reply, where the token stands first. Only
        // message 7 has a text, and its type in capitals is accepted. Malformed milestone entries
        // are left out, so the good one is at index 0 though it came third.
        Assert.Equal("messages 7, token 5, VantorContent2 3 2.5, answer", Call(TestTransport.Reply(hooks)));

        heard.Clear();
        Assert.Equal("answer", Call(TestTransport.Reply(Good + "\"seedToken\":5}"))); // it knows that one
    }

    [Fact]
    public void A_busy_server_is_asked_again_until_it_has_the_answer()
    {
        // The constructor allowed no retries, with which a pending reply could not be followed by
        // another try.
        client.UpdateMaxRetries(3);
        reply = TestTransport.Reply("""{"status":"pending"}""");
        client.MakeServiceCallAsync("service/x", null, _ => heard.Add("answer"), (error, _) => heard.Add($"{error}"));
        stage.Step(0.1);
        reply = TestTransport.Reply(Good + "\"x\":1}");
        for (var frame = 0; frame < 5; frame++)
            stage.Step(0.1);

        // Neither an error nor a second answer may be heard from the pending replies.
        Assert.Equal(["answer"], heard);
        Assert.True(line.Requests.Count > 1);
    }

    /// <summary>The clocks agree after a first, prompt reply.</summary>
    [Theory]
    [InlineData(0.1, 0, true)]
    [InlineData(4.5, 0, false)]
    [InlineData(4.5, 60, true)]
    [InlineData(4.5, -60, true)]
    public void A_late_reply_sets_the_clock_only_when_it_proves_it_wrong(double wait, double serverMovedBy, bool sets)
    {
        Ask(0, 0);
        // The server's time was read somewhere between asking and receiving. After 4.5 seconds an
        // unmoved clock still fits in that span, so the reply proves nothing; 60 seconds either
        // way lies outside it. A reply after 0.1 seconds is exact enough to be used anyway.
        Assert.Equal(sets, Ask(wait, serverMovedBy));

        bool Ask(double seconds, double serverAhead)
        {
            var isSet = false;
            client.onReceiveServerTime += _ => isSet = true;
            var time = (long)((stage.Clock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds + serverAhead * 1000);
            reply = TestTransport.Reply($$"""{"success":1,"serverTime":{{time}},"updateServerTime":true}""");
            client.MakeServiceCallAsync("service/x", null, null);
            // The first step lets the wait pass, and the two empty ones give the client frames to
            // handle the reply without moving the clock.
            foreach (var step in new[] { seconds, 0, 0 })
                stage.Step(step);
            return isSet;
        }
    }

    [Fact]
    public void A_reply_from_before_a_sleep_does_not_take_the_sleep_back()
    {
        // All three readings share this start, as the repeats of one call do.
        var (filter, asked, sleep) = (new ServerTimeFilter(), CallStart.Now, TimeSpan.FromHours(6));
        Assert.NotNull(filter.Read(0, asked));
        stage.Clock.MoveDeviceTime(sleep);
        stage.Step(3);

        Assert.NotNull(filter.Read((long)sleep.TotalMilliseconds + 3000, asked)); // a call that was repeated after waking
        // Time 0 was read by the server before the sleep, and using it would put the clock back by
        // six hours.
        Assert.Null(filter.Read(0, asked));
    }

    [Fact]
    public void A_reply_that_waited_for_a_minimised_window_doesnt_take_the_hours_back()
    {
        var filter = new ServerTimeFilter();
        Assert.Equal(0, filter.Read(0, CallStart.Now));
        var asked = CallStart.Now;
        // Unlike the sleep above, this passes between asking and reading, and the filter adds it
        // to the reply: 360 minutes less the one that the server was set back gives 359 minutes.
        stage.Clock.Skip(TimeSpan.FromHours(6));

        // The server's clock was set back by a minute.
        Assert.Equal((6 * 60 - 1) * 60_000L, filter.Read(-60_000, asked));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void An_overtaken_reply_moves_the_clock_forward_only_after_a_sleep(int hoursAsleep, bool counts)
    {
        // The older call starts first but is read last, after the reply to a newer one has set the
        // clock.
        var (filter, older) = (new ServerTimeFilter(), CallStart.Now);
        stage.Step(1);
        Assert.NotNull(filter.Read(0, CallStart.Now));
        stage.Clock.MoveDeviceTime(TimeSpan.FromHours(hoursAsleep));

        // Both cases read the same time, one hour ahead. It is believed only if the device has
        // really slept since.
        Assert.Equal(counts, filter.Read((long)TimeSpan.FromHours(1).TotalMilliseconds, older) is not null);
    }

    [Fact]
    public void After_a_sleep_any_reply_sets_the_clock_even_if_the_window_was_minimised_meanwhile()
    {
        new DeviceClockWatch(client).Start();
        stage.Clock.MoveDeviceTime(TimeSpan.FromHours(1));
        stage.Step(0); // the watch asks, and gets no usable answer
        // Updates are switched off, yet the 42 must come through, because the clock has not been
        // set since the sleep.
        client.allowServerTimeUpdates = false;

        long? told = null;
        client.onReceiveServerTime += time => told = time;
        reply = TestTransport.Reply(Good + "\"results\":{}}");
        client.MakeServiceCallAsync("service/x", null, null);
        for (var frame = 0; frame < 3; frame++)
            stage.Step(0);
        Assert.Equal(42, told);
    }

    [Fact]
    public void Nobody_speaks_for_another_player()
    {
        client.MakeServiceCallAsync("service/x", new() { ["platformId"] = "somebody" }, null);
        // The client fills in platformId itself, so a caller who passes one gets no request sent
        // at all.
        Assert.Empty(line.Requests);
    }

    [Fact]
    public void A_call_that_has_to_wait_is_sent_as_soon_as_it_may()
    {
        var isWaiting = true;
        // The last argument tells whether the call must still wait. Nothing announces its change,
        // so the client has to ask again as frames pass.
        client.MakeServiceCallAsync("service/x", null, null, null, () => isWaiting);
        stage.Step(1);
        Assert.Empty(line.Requests);

        isWaiting = false;
        stage.Step(1);
        Assert.Single(line.Requests);
    }

    /// <summary>
    /// Makes one call and returns everything heard so far, so a test that calls twice must clear
    /// the list in between.
    /// </summary>
    private string Call(HttpReply answer)
    {
        reply = answer;
        client.MakeServiceCallAsync(
            "service/x",
            null,
            _ => heard.Add("answer"),
            (error, message) => heard.Add($"{error} {message}")
        );
        for (var frame = 0; frame < 3; frame++)
            stage.Step(0.1);
        return string.Join(", ", heard);
    }
}
