using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class ConnectionTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly FakeNetwork network = new();
    private readonly List<bool> told = [];

    public ConnectionTests() => stage.Set<HttpTransport>(network);

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(null, "first")]
    [InlineData(7, "third")]
    [InlineData(-1, "first")]
    public void The_polling_begins_where_it_last_succeeded(int? stored, string endpoint)
    {
        if (stored is { } index)
            stage.Get<Preferences>().SetInt("ENDPOINT INDEX", index);
        Begin();
        Assert.Equal($"http://{endpoint}/", Assert.Single(network.Requests).Url);
    }

    [Fact]
    public void A_failure_moves_on_to_the_next_address_and_a_success_stays()
    {
        network.Server = request => FakeNetwork.Reply(request.Url.Contains("third") ? 204 : 301);
        Begin();
        Pass(40);

        Assert.Equal([false, false, true, true], told);
        Assert.True(ConnectionTester.isConnected);
        Assert.Equal(2, stage.Get<Preferences>().GetInt("ENDPOINT INDEX"));
    }

    [Fact]
    public void The_polling_runs_once_and_starts_anew_after_a_restart_of_the_game()
    {
        network.Server = static _ => FakeNetwork.Reply(200);
        Begin();
        ConnectionTester.StartConnectionPolling();
        Assert.Single(network.Requests);

        TaskManager.Reset();
        Pass(20);
        Assert.Single(network.Requests);

        ConnectionTester.StartConnectionPolling();
        Assert.Equal(2, network.Requests.Count);
    }

    [Fact]
    public void A_restart_of_the_game_hangs_up_on_a_silent_server()
    {
        Begin();
        WebRequestExtensions.GetContentLength("http://game/", _ => Assert.Fail("It was stopped."));
        Pass(4); // the check has two attempts open by now

        TaskManager.Reset();
        Pass(0.1);
        Assert.Equal((3, 3), (network.Requests.Count, network.Aborted));
    }

    [Fact]
    public void Questions_during_a_check_share_its_result()
    {
        ConnectionTester.endpoints = ["http://first/"];
        ConnectionTester.ForceConnectionTest(told.Add);
        ConnectionTester.ForceConnectionTest(told.Add);
        network.Answer(0, 200);
        Pass(1);

        Assert.Equal([true, true], told);
    }

    [Fact]
    public void A_question_from_within_an_answer_gets_an_answer_of_its_own()
    {
        network.Server = static _ => FakeNetwork.Reply(200);
        ConnectionTester.endpoints = ["http://first/"];
        ConnectionTester.ForceConnectionTest(connected =>
        {
            told.Add(connected);
            ConnectionTester.ForceConnectionTest(told.Add);
        });
        Pass(1);

        Assert.Equal([true, true], told);
    }

    private void Begin()
    {
        ConnectionTester.endpoints = ["http://first/", "http://second/", "http://third/"];
        ConnectionTester.OnConnectionStatusUpdate += told.Add;
        ConnectionTester.StartConnectionPolling();
    }

    private void Pass(double seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
            stage.Step(0.1);
    }
}
