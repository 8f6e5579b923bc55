/*
 * Checks how PictureDownload queues its requests and what it makes of the replies. SlowServer
 * takes the place of the transport: it notes the addresses in the order they were asked for and
 * hands out tasks that stay open until a test completes them. So a test decides when a reply
 * comes, and then steps the Stage until the picture is done.
 */
using System.Threading;
using System.Threading.Tasks;
using SkiaSharp;

namespace Tessaro.Engine.Tests;

public sealed class PictureDownloadTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly SlowServer server = new();

    public PictureDownloadTests() => stage.Set<HttpTransport>(server);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Many_pictures_at_once_come_a_few_at_a_time_in_their_order()
    {
        var pictures = Enumerable.Range(0, 20).Select(i => new PictureDownload($"http://face/{i}")).ToList();
        foreach (var picture in pictures)
            picture.Send();
        // Picture 0 has already reached the server when it is aborted, while picture 19 still
        // waits in the queue. So 0 appears among the addresses asked for and 19 doesn't, which
        // leaves 0 to 18.
        pictures[0].Abort();
        pictures[19].Abort();

        var most = 0;
        stage.StepUntil(() =>
        {
            // Counted before this check answers one request, so it sees the highest number that
            // stood open together.
            most = Math.Max(most, server.Waiting.Count);
            if (server.Waiting.TryDequeue(out var answer))
                answer.TrySetResult(new HttpReply(200, Png(3, 2)));
            return pictures.TrueForAll(picture => picture.IsDone);
        });

        Assert.Equal(Enumerable.Range(0, 19).Select(i => $"http://face/{i}"), server.Asked);
        Assert.InRange(most, 2, 8);
        Assert.All(pictures[1..19], picture =>
            Assert.Equal((3, 2, null), (picture.Texture!.Width, picture.Texture.Height, picture.Error))
        );
        Assert.Null(pictures[0].Texture);
    }

    [Fact]
    public void What_is_no_picture_or_a_huge_one_ends_with_an_error()
    {
        Assert.Contains("isn't a picture", Ask(new HttpReply(200, [1, 2, 3])));
        // 60 million pixels: a valid PNG that is refused for its size alone.
        Assert.Contains("too large", Ask(new HttpReply(200, Png(30000, 2000))));
        Assert.Contains("404", Ask(new HttpReply(404, [])));
    }

    private static byte[] Png(int width, int height)
    {
        // Grey takes one byte a pixel, which keeps the huge picture at 60 MB while it is made.
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Gray8));
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 1);
        return data.ToArray();
    }

    private string Ask(HttpReply reply)
    {
        using var picture = new PictureDownload("http://face/");
        picture.Send();
        // The request is there without a frame in between, as Send passes it to the transport at
        // once when nothing is ahead of it.
        server.Waiting.Dequeue().SetResult(reply);
        stage.StepUntil(() => picture.IsDone);
        Assert.Null(picture.Texture);
        return picture.Error!;
    }

    private sealed class SlowServer : HttpTransport
    {
        public List<string> Asked { get; } = [];

        public Queue<TaskCompletionSource<HttpReply>> Waiting { get; } = new();

        public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
        {
            Asked.Add(request.Url);
            var answer = new TaskCompletionSource<HttpReply>();
            Waiting.Enqueue(answer);
            return answer.Task;
        }
    }
}
