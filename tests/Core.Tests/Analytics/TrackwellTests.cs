using System.Threading;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Tessaro.Core.Tests;

public sealed class TrackwellTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly AnalyticsSink sink = new("secret");
    private readonly FakeNetwork network = new();
    private readonly List<Stage> runs = [];
    private HttpReply? answer = FakeNetwork.Reply(200, """{"authentication":true,"success":true}""");
    private int logged;
    private DateTime now = new(2030, 1, 1, 0, 0, 0, 7, DateTimeKind.Utc);

    public TrackwellTests()
    {
        network.Server = request =>
        {
            if (!request.Url.Contains("logBatchEvent"))
                return FakeNetwork.Reply(200);

            sink.Take(request);
            return answer;
        };
        Begin();
    }

    public void Dispose()
    {
        foreach (var run in runs)
            run.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(sink.Faults);
    }

    [Fact]
    public void Events_arrive_signed_in_order_and_in_batches_of_a_hundred()
    {
        Log(250);
        Pass(4);
        Assert.Empty(sink.BatchSizes);

        Pass(14);
        Assert.Equal([100, 100, 50], sink.BatchSizes);
        Assert.Equal(Names(250), sink.Received);
        Assert.Equal("""{"id":"player \"é\"","level":3,"share":0.5}""", sink.Last["user"]);
        Assert.Equal(
            ("game", "1.2", "007", "1893456000"),
            (sink.Last["appId"], sink.Last["appVersion"], sink.Last["milliseconds"], sink.Last["timestamp"])
        );
    }

    [Fact]
    public void The_wait_doubles_with_each_failure_and_what_failed_comes_first_again()
    {
        answer = FakeNetwork.Reply(503);
        Log(1);
        var times = new List<double>();
        for (var seconds = 0; seconds < 1100; seconds++)
        {
            Pass(1);
            if (sink.BatchSizes.Count > times.Count)
                times.Add(seconds);
        }

        Assert.Equal(
            [10, 20, 40, 80, 160, 320, 320],
            times.Zip(times.Skip(1), (first, second) => Math.Round((second - first) / 5) * 5)
        );

        answer = FakeNetwork.Reply(200, "<html>");
        Log(1);
        Pass(330);
        Assert.Equal(["event 1", "event 2"], sink.Received);
        Assert.Equal(2, sink.BatchSizes[^1]);
    }

    [Fact]
    public void A_service_that_refuses_gets_the_batch_no_second_time()
    {
        answer = FakeNetwork.Reply(500, """{"authentication":"False","success":false}""");
        Log(1);
        Pass(60);
        Assert.Single(sink.BatchSizes);
    }

    [Fact]
    public void A_service_that_never_answers_gets_the_same_signatures_again()
    {
        answer = null;
        Log(3);
        Pass(50);
        Assert.Equal([3, 3], sink.BatchSizes);
        Assert.Equal(3, sink.Repeated);
    }

    [Fact]
    public void Nothing_is_lost_or_doubled_when_the_program_or_the_game_restarts_at_any_moment()
    {
        answer = null; // the first batch hangs
        Log(120);
        Pass(6);
        Log(5);
        TaskManager.Reset();
        Pass(1);
        LetDiskWork();
        Log(3); // no frame follows, nothing ends the run
        WaitForDisk();

        Begin();
        answer = FakeNetwork.Reply(200);
        Log(2);
        Pass(30);
        Assert.Equal(Names(130), sink.Received.Order(Comparer<string>.Create((one, other) => Number(one) - Number(other))));
        Assert.Equal(100, sink.Repeated);

        Log(1); // in the very last frame
        runs[^1].Dispose();
        Begin();
        Pass(30);
        Assert.Equal("event 131", sink.Received[^1]);
    }

    [Fact]
    public async System.Threading.Tasks.Task A_disk_that_stalls_keeps_nobody_waiting_who_notes_an_event()
    {
        using var disk = new ManualResetEventSlim();
        using var journal = new EventJournal(CacheFile, path =>
        {
            disk.Wait();
            return File.Create(path);
        });
        var noting = System.Threading.Tasks.Task.Run(() => journal.Append(new() { ["event"] = "noted" }));
        await System.Threading.Tasks.Task.WhenAny(noting, System.Threading.Tasks.Task.Delay(TimeSpan.FromSeconds(20)));
        var (isNoted, isWritten) = (noting.IsCompleted, journal.Written.IsCompleted);
        disk.Set();

        Assert.Equal((true, false), (isNoted, isWritten));
        journal.Dispose();
        Assert.Equal("noted", EventJournal.Read(CacheFile, below: long.MaxValue).Single()["event"]);
    }

    [Fact]
    public void A_damaged_journal_keeps_what_comes_before_and_takes_no_more_memory_than_it_has_bytes()
    {
        using (var journal = new EventJournal(CacheFile))
            journal.Append(new() { ["event"] = "noted" });
        var file = Directory.GetFiles(Path.GetDirectoryName(CacheFile)!, "*.journal").Single();
        File.AppendAllText(file, "\x7f\x7f\x7f\x7f and no event");

        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal("noted", EventJournal.Read(CacheFile, below: long.MaxValue).Single()["event"]);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10 << 20);
    }

    [Fact]
    public void Events_wait_as_long_as_the_client_is_deferred()
    {
        Trackwell.Instance.deferSendingEvents = true;
        Log(1);
        Pass(60);
        Assert.Empty(sink.BatchSizes);

        Trackwell.Instance.deferSendingEvents = false;
        Pass(6);
        Assert.Equal(["event 1"], sink.Received);
    }

    [Fact]
    public void A_damaged_file_is_put_aside_and_later_events_are_kept()
    {
        Pass(1);
        runs[^1].Dispose();
        File.WriteAllText(CacheFile, "not events");
        Begin();
        Log(1);
        Pass(1);
        LetDiskWork();

        Assert.Equal("not events", File.ReadAllText(CacheFile + ".damaged"));
        Begin();
        Pass(6);
        Assert.Equal(["event 1"], sink.Received);
    }

    [Fact]
    public void An_error_in_the_log_becomes_an_event_and_a_warning_doesnt()
    {
        Engine.Log.Warning("careful");
        Engine.Log.Error(new string('x', 2000));
        Trackwell.Instance.SendEvent(new Named("end"));
        Pass(6);
        var error = Assert.Single(network.Requests, request => request.Url.Contains("log"));
        var text = Uri.UnescapeDataString(System.Text.Encoding.UTF8.GetString(error.Upload!.Bytes));

        Assert.Contains("\"type\":\"Error\",\"subtype\":\"Error\",\"reason\":\"" + new string('x', 1024) + "\"", text);
        Assert.DoesNotContain("careful", text);
        Assert.Equal(["error", "end"], sink.Received);
    }

    [Fact]
    public void A_file_in_which_an_event_contains_itself_is_put_aside()
    {
        // The event is object 3. Its "user" is a reference (9) behind the text "named".
        RestartWithChangedFile(bytes => bytes[bytes.AsSpan().IndexOf("named\t"u8) + 6] = 3);

        Assert.True(File.Exists(CacheFile + ".damaged"));
        Assert.Equal(["event 2"], sink.Received);
    }

    [Fact]
    public void An_event_that_has_lost_its_player_is_left_out()
    {
        RestartWithChangedFile(bytes => bytes[bytes.AsSpan().IndexOf("user"u8)] = (byte)'x');

        Assert.False(File.Exists(CacheFile + ".damaged"));
        Assert.Equal(["event 2"], sink.Received);
    }

    [Fact]
    public void Neither_a_failing_hook_nor_a_garbled_reply_ends_the_sending()
    {
        Trackwell.Instance.config!.onBeforeSendEvent = static _ => throw new InvalidOperationException("broken");
        answer = FakeNetwork.Reply(200, """{"authentication":"\ud83d","success":true}""");
        Log(1);
        Pass(6);
        Log(1);
        Pass(6);

        Assert.Equal(Names(2), sink.Received);
    }

    [Fact]
    public void A_text_that_was_cut_inside_a_character_keeps_its_signature_through_the_file()
    {
        var purchase = new Named("purchase");
        purchase.AddCurrencyIn("eggs", 1, new string('x', 63) + "🥚", "", "", "", "", 1, 1, "");
        answer = null;
        Trackwell.Instance.SendEvent(purchase);
        Pass(6);
        runs[^1].Dispose();
        Begin();
        Pass(6);

        Assert.Equal(1, sink.Repeated);
    }

    [Fact]
    public void Nothing_of_a_forgotten_player_is_sent_not_even_what_was_still_being_read()
    {
        Log(2);
        runs[^1].Dispose();
        Begin(letsDiskWork: false);
        Trackwell.Instance.ForgetPlayer();
        Log(1);
        LetDiskWork();
        Pass(6);
        runs[^1].Dispose();
        Begin();
        Pass(6);

        Assert.Empty(sink.Received);
    }

    private string CacheFile => Path.Combine(folder, "eventCache.dat");

    private static IEnumerable<string> Names(int count) => Enumerable.Range(1, count).Select(number => $"event {number}");

    private static int Number(string name) => int.Parse(name.Split(' ')[1]);

    private void Begin(bool letsDiskWork = true)
    {
        var stage = new Stage(now);
        runs.Add(stage);
        stage.Set(new DataFolders(folder));
        stage.Set<HttpTransport>(network);
        ConnectionTester.endpoints = ["http://game/"];
        Trackwell.Instance.Setup(
            new TrackwellConfig
            {
                endpoint = "http://game/api/events/",
                appId = "game",
                appSecret = "secret",
                clientVersion = "1.2",
            },
            new Player()
        );
        Trackwell.Instance.AddLogger<TrackwellLogger>();
        Trackwell.Instance.AddLogger<TrackwellLogger>();
        if (letsDiskWork)
            LetDiskWork();
    }

    /// <summary>Event 1 is in the file when it is changed, event 2 happens in the next run.</summary>
    private void RestartWithChangedFile(Action<byte[]> change)
    {
        Log(1);
        runs[^1].Dispose();
        var bytes = File.ReadAllBytes(CacheFile);
        change(bytes);
        File.WriteAllBytes(CacheFile, bytes);
        Begin();
        Log(1);
        Pass(6);
    }

    private void Log(int count)
    {
        for (var i = 0; i < count; i++)
            Trackwell.Instance.SendEvent(new Named($"event {++logged}"));
    }

    private void Pass(double seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
            runs[^1].Step(0.1);
        now = now.AddSeconds(seconds);
    }

    /// <summary>Waits for the work in the background. The end of one job can begin the next, a frame later.</summary>
    private void LetDiskWork()
    {
        for (var job = 0; job < 5; job++)
        {
            WaitForDisk();
            runs[^1].Step(0);
        }
    }

    private static void WaitForDisk() =>
        Assert.True(SpinWait.SpinUntil(() => !Trackwell.Instance.IsDiskBusy, TimeSpan.FromMinutes(1)), "The disk never rests.");

    private sealed class Named : TrackwellEvent
    {
        public Named(string name)
            : base("named") => Add("name", name);
    }

    private sealed class Player : ITrackwellUserData
    {
        public Dictionary<string, object> GetUserStats() =>
            new()
            {
                ["id"] = "player \"é\"",
                ["level"] = 3,
                ["share"] = 0.5f,
            };
    }
}
