/*
 * Exercises HttpCall and HttpForm, mostly against small Kestrel servers on this machine whose
 * handlers repeat parts of the request in the reply. A call runs outside the frame loop, but its
 * result shows only once the Stage has stepped, so the tests send first and then step frames
 * through WaitFor. Two tests leave that path: one swaps in the Echo transport, which answers
 * without a network, and one checks the bytes of a form without sending it. The Stage belongs to a
 * single test, since xUnit makes a new instance of the class for each case.
 */
using System.Collections;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Tessaro.Engine.Tests;

public sealed class HttpCallTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_form_post_arrives_as_written_and_its_reply_shows_in_a_later_frame()
    {
        // The handler returns the content type as a header, and the Key header and the body as
        // text, so one reply proves all three.
        using var server = new LoopbackServer(async context =>
        {
            using var reader = new StreamReader(context.Request.Body);
            context.Response.Headers["X-Kind"] = context.Request.ContentType;
            await Write(context, $"{context.Request.Headers["Key"]} {await reader.ReadToEndAsync()}");
        });
        var form = new HttpForm();
        form.AddField("name", "a b~é&");
        form.AddField("signature", "x+/=");
        using var call = HttpCall.Post(server.Address, form);
        // The two names differ only in case: the second value replaces the first, and the reply
        // begins with "new" alone.
        call.SetHeader("key", "old");
        call.SetHeader("Key", "new");

        call.Send();
        // Long enough for the reply to come back over the loopback, so that IsDone is still false
        // for want of a frame and not for want of an answer.
        Thread.Sleep(100);
        Assert.False(call.IsDone); // no frame has passed

        WaitFor(call);
        // A space becomes %20 and not a plus, the tilde stays, é becomes its two UTF-8 bytes c3
        // a9, and the hex digits are in lower case.
        Assert.Equal("new name=a%20b~%c3%a9%26&signature=x%2b%2f%3d", call.Download!.Text);
        Assert.Equal("application/x-www-form-urlencoded", call.ResponseHeader("x-kind"));
        Assert.Equal((200, false, null), (call.Status, call.IsNetworkError || call.IsHttpError, call.Error));
        Assert.Equal((ulong)form.Data.Length, call.UploadedBytes);
    }

    [Theory]
    [InlineData(301)]
    [InlineData(404)]
    [InlineData(503)]
    public void Any_status_but_success_is_an_http_error_and_a_redirection_isnt_followed(int status)
    {
        using var server = new LoopbackServer(context =>
        {
            context.Response.StatusCode = status;
            // Sent with each status, but it matters for 301: following it would need
            // MostRedirects, which this call leaves at its default. The body "why" shows that the
            // first reply was kept.
            context.Response.Headers.Location = "/elsewhere";
            return Write(context, "why");
        });
        using var call = new HttpCall(server.Address);

        WaitFor(call.Send());

        Assert.True(call.IsHttpError);
        Assert.Equal(status, call.Status);
        Assert.StartsWith($"{status} ", call.Error);
        Assert.Equal("why", call.Download!.Text);
    }

    [Fact]
    public void A_get_that_may_follow_redirections_tells_another_server_no_headers()
    {
        // A header that is missing is formatted as nothing, so "key: " with an empty rest means
        // that the target got no Key.
        using var target = new LoopbackServer(context => Write(context, $"key: {context.Request.Headers["Key"]}"));
        using var server = new LoopbackServer(context =>
        {
            context.Response.Redirect(target.Address);
            return Task.CompletedTask;
        });
        // One redirection is all that leads from the first server to the target. The two listen on
        // different ports, which is enough to make the target another server.
        using var call = new HttpCall(server.Address) { MostRedirects = 1 };
        call.SetHeader("Key", "secret");

        WaitFor(call.Send());

        Assert.Equal("key: ", call.Download!.Text);
    }

    [Fact]
    public void A_head_request_tells_the_size_without_the_bytes()
    {
        using var server = new LoopbackServer(context =>
        {
            // Only the length is declared and nothing is written. The reply to a HEAD request may
            // do that, as it has no body.
            context.Response.ContentLength = 123456;
            return Task.CompletedTask;
        });
        using var call = new HttpCall(server.Address, "HEAD");

        WaitFor(call.Send());

        Assert.Equal((200, "123456", 0), (call.Status, call.ResponseHeader("Content-Length"), call.Download!.Bytes.Length));
    }

    /// <summary>
    /// The first address is well formed but expects nobody to listen on port 1, so the connection
    /// itself fails. The other two are turned down for their form, before there is anything to
    /// connect to.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:1/", "127.0.0.1")]
    [InlineData("file:///etc/passwd", "no http or https address")]
    [InlineData("nonsense", "no http or https address")]
    public void What_cant_be_reached_is_a_network_error_that_says_why(string url, string reason)
    {
        using var call = new HttpCall(url);

        WaitFor(call.Send());

        Assert.True(call.IsNetworkError);
        Assert.Equal(0, call.Status);
        Assert.Contains(reason, call.Error);
    }

    [Fact]
    public void A_secure_line_that_cant_be_made_says_why_itself()
    {
        using var server = new LoopbackServer(context => Write(context, "plain"));
        // The port stays the same, so a TLS handshake meets a server that speaks plain HTTP and
        // fails. The message .NET gives for this on the outside only points to its inner
        // exception, so the call has to report the inner one.
        using var call = new HttpCall(server.Address.Replace("http:", "https:"));

        WaitFor(call.Send());

        Assert.True(call.IsNetworkError);
        Assert.DoesNotContain("inner exception", call.Error);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reply_over_the_limit_is_refused_whether_or_not_it_tells_its_size(bool tells)
    {
        using var server = new LoopbackServer(context =>
        {
            // Without a declared length Kestrel sends the body in chunks, and the limit of 4000
            // can only be noticed while the 5000 bytes come in.
            if (tells)
                context.Response.ContentLength = 5000;

            return Write(context, new string('x', 5000));
        });
        using var call = new HttpCall(server.Address) { Download = new DownloadBuffer(4000) };

        WaitFor(call.Send());

        Assert.True(call.IsNetworkError);
        Assert.Empty(call.Download.Bytes);
    }

    [Fact]
    public void An_aborted_call_is_done_at_once_and_stays_as_it_was()
    {
        // Declared before the server, and so disposed after it: the handler may still be waiting
        // on this event while the server shuts down.
        using var answered = new ManualResetEventSlim();
        using var server = new LoopbackServer(async context =>
        {
            answered.Wait();
            await Write(context, "late");
        });
        using var call = new HttpCall(server.Address);
        call.Send();

        call.Abort();
        // The handler may answer only now, after the abort. The pause and the step then give the
        // late reply its chance to change the call, which it must not take.
        answered.Set();
        Thread.Sleep(50);
        stage.Step(0.1);

        Assert.Equal((true, true, 0, ""), (call.IsDone, call.IsNetworkError, call.Status, call.Download!.Text));
    }

    [Fact]
    public void A_transport_that_answers_at_once_is_heard_at_the_start_of_the_next_frame()
    {
        // Has to be in place before the call is sent. Echo returns a task that is already
        // complete, the case in which a call could wrongly be done within Send.
        stage.Set<HttpTransport>(new Echo());
        using var call = new HttpCall("http://game/");
        var waiter = new SceneObject("waiter").Add<Waiter>();
        waiter.Run(waiter.Await(call.Send()));

        Assert.False(call.IsDone);
        // This one step both completes the call and resumes the coroutine that waits for it.
        stage.Step(0.1);

        Assert.Equal("GET http://game/", call.Download!.Text);
        Assert.True(waiter.Resumed);
    }

    [Fact]
    public void Binary_data_makes_a_form_multipart()
    {
        var form = new HttpForm();
        form.AddField("id", "7");
        form.AddBinary("shot", [1, 2, 3], "a\"b.png", "image/png");

        // Latin-1 turns each byte into the one character with the same number, so the bytes 1, 2
        // and 3 can be compared as text.
        var text = Encoding.Latin1.GetString(form.Data);
        // The content type carries the boundary in quotation marks, so it is the second piece of
        // the split.
        var boundary = form.ContentType.Split('"')[1];

        // The quotation mark in the file name is written as %22, or it would end the name early.
        // Line ends are set to CRLF, whatever this source file uses, and the blank last line
        // stands for the CRLF after the closing boundary.
        Assert.Equal(
            $"""
            --{boundary}
            Content-Disposition: form-data; name="id"
            Content-Type: text/plain; charset=utf-8

            7
            --{boundary}
            Content-Disposition: form-data; name="shot"; filename="a%22b.png"
            Content-Type: image/png

            {"\x01\x02\x03"}
            --{boundary}--

            """.ReplaceLineEndings("\r\n"),
            text
        );
    }

    private static Task Write(HttpContext context, string text) =>
        context.Response.Body.WriteAsync(Encoding.UTF8.GetBytes(text)).AsTask();

    /// <summary>
    /// Steps frames instead of blocking, because without a frame IsDone would stay false.
    /// </summary>
    private void WaitFor(IPending transfer) => stage.StepUntil(() => transfer.IsDone);

    private sealed class Waiter : Component
    {
        public bool Resumed { get; private set; }

        public IEnumerator Await(IPending pending)
        {
            yield return pending;
            Resumed = true;
        }
    }

    private sealed class Echo : HttpTransport
    {
        public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop) =>
            Task.FromResult(new HttpReply(200, Encoding.UTF8.GetBytes($"{request.Method} {request.Url}")));
    }
}
