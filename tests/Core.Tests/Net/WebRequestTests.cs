using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class WebRequestTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly FakeNetwork network = new();
    private readonly List<string> told = [];

    public WebRequestTests() => stage.Set<HttpTransport>(network);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_slow_attempt_that_answers_after_all_wins_over_the_next_one()
    {
        using var request = Send(maxRetries: 2, timeout: 3);
        Pass(3.7);
        Assert.Equal(["retry"], told);
        Assert.Equal(2, network.Requests.Count);

        network.Answer(0, 200, "first");
        Pass(0.1);
        Assert.Equal(["retry", "done"], told);
        Assert.Equal(
            ("first", false, false, 1),
            (request.downloadHandler!.Text, request.didTimeOut, request.isError, network.Aborted)
        );
    }

    [Fact]
    public void An_answer_that_comes_during_the_wait_is_taken_without_asking_again()
    {
        using var request = Send(maxRetries: 2, timeout: 3);
        Pass(3.2);
        network.Answer(0, 200, "late");
        Pass(1);

        Assert.Single(network.Requests);
        Assert.Equal("late", request.downloadHandler!.Text);
    }

    [Fact]
    public void After_an_error_the_next_attempt_waits_half_a_second_at_least()
    {
        using var request = Send(maxRetries: 1, timeout: 3, wait: 0.2f);
        network.Answer(0, 503);
        Pass(0.5);
        Assert.Single(network.Requests);

        Pass(0.2);
        network.Answer(1, 404, "no");
        Pass(0.1);
        Assert.Equal(["retry", "done"], told);
        Assert.Equal((404, true, false), (request.responseCode, request.isError, request.didTimeOut));
        Assert.EndsWith("with response code: 404 and error: 404", TzoWebRequestException.TryGetMessage(request));
    }

    [Theory]
    [InlineData(0.3f, 1)]
    [InlineData(2.9f, 2)]
    [InlineData(3, 3)]
    public void An_attempt_may_take_whole_seconds(float timeout, int seconds)
    {
        using var request = Send(maxRetries: 0, timeout);
        Pass(seconds - 0.1);
        Assert.False(request.isDone);

        Pass(0.2);
        Assert.True(request.didTimeOut);
        Assert.Equal("TzoWebRequest timed out at url: http://game/", TzoWebRequestException.TryGetMessage(request));
    }

    [Fact]
    public void A_server_that_is_not_ready_is_asked_again_until_it_is_and_never_after()
    {
        using var request = Send(maxRetries: 9, timeout: 3, isPending: call => call.Download!.Text == "pending");
        network.Answer(0, 200, "pending");
        Pass(0.1);
        network.Answer(1, 200, "pending");
        Pass(0.1);
        network.Answer(2, 200, "ready");
        Pass(5);

        Assert.Equal(3, network.Requests.Count);
        Assert.Equal(["done"], told);
        Assert.Equal(("ready", true), (request.downloadHandler!.Text, request.isPending));
    }

    [Fact]
    public void A_server_that_never_gets_ready_ends_in_one_time_out()
    {
        using var request = Send(maxRetries: 2, timeout: 3, isPending: static _ => true);
        network.Answer(0, 200);
        Pass(9.9);
        Assert.False(request.isDone);

        Pass(0.2);
        Assert.True(request.didTimeOut);
        Assert.Equal(2, network.Requests.Count);
    }

    [Fact]
    public void Sending_twice_at_once_is_refused_and_again_after_the_end_is_fine()
    {
        using var request = Send(maxRetries: 0, timeout: 3);
        Assert.Throws<InvalidOperationException>(() => request.Send());
        network.Answer(0, 200);
        Pass(0.1);
        Assert.False(request.Abort());

        request.Send();
        Assert.True(request.Abort());
        Pass(5);
        Assert.Equal((true, 2, 1), (request.aborted, network.Requests.Count, network.Aborted));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_request_can_be_sent_again_from_its_own_callback(bool abortsFirst)
    {
        using var request = new TzoWebRequest(new TzoWebRequestParams("http://game/", "GET", 0, 0, 3));
        request.Send(_ => request.Send(_ => told.Add($"second: {request.responseCode}")));
        if (abortsFirst)
            request.Abort();
        else
            network.Answer(0, 200);
        Pass(0.1);
        network.Answer(1, 204);
        Pass(0.1);

        Assert.Equal(["second: 204"], told);
    }

    [Fact]
    public void A_server_that_takes_the_call_and_never_answers_ends_in_a_time_out()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var watch = Stopwatch.StartNew();
        using var realTime = new Stage();
        using var request = new TzoWebRequest(new TzoWebRequestParams($"http://{silent.LocalEndpoint}/", "GET", 0, 0, 1));
        request.Send();
        while (!request.isDone && watch.Elapsed.TotalSeconds < 60)
        {
            Thread.Sleep(10);
            realTime.Step(0.01);
        }

        Assert.True(request.didTimeOut);
    }

    [Theory]
    [InlineData(-1, WebRequestStatus.Incomplete)]
    [InlineData(0, WebRequestStatus.SystemError)]
    [InlineData(199, WebRequestStatus.InformationalResponse)]
    [InlineData(200, WebRequestStatus.Success)]
    [InlineData(304, WebRequestStatus.Redirection)]
    [InlineData(404, WebRequestStatus.ClientError)]
    [InlineData(599, WebRequestStatus.ServerError)]
    [InlineData(600, WebRequestStatus.UnknownError)]
    public void A_status_code_has_its_category(long code, WebRequestStatus category) =>
        Assert.Equal(category, WebRequestExtensions.GetResponseCategory(code));

    [Theory]
    [InlineData(200, "1234", 1234)]
    [InlineData(200, "many", -1)]
    [InlineData(200, null, -1)]
    [InlineData(404, "1234", -1)]
    public void The_length_of_a_reply_is_asked_for_by_its_head(int status, string? header, long length)
    {
        var found = 0L;
        network.Server = request =>
            request.Method == "HEAD"
                ? FakeNetwork.Reply(status) with
                {
                    Headers = header is null ? [] : [new("Content-Length", header)],
                }
                : null;
        WebRequestExtensions.GetContentLength("http://game/", answer => found = answer);
        Pass(0.1);

        Assert.Equal(length, found);
    }

    private TzoWebRequest Send(int maxRetries, float timeout, float wait = 0.5f, Func<HttpCall, bool>? isPending = null)
    {
        var request = new TzoWebRequest(new TzoWebRequestParams("http://game/", "GET", maxRetries, wait, timeout));
        request.Send(_ => told.Add("done"), _ => told.Add("retry"), isPending, static () => new DownloadBuffer());
        return request;
    }

    private void Pass(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 20); i++)
            stage.Step(0.05);
    }
}
