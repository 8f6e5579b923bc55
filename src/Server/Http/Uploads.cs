using System.Buffers;
using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Vantor.Server;

/// <summary>
/// Receives what the calls bring, and limits what all unfinished ones hold together. When that gets too much, the slowest is dropped:
/// the one that has held the most for the longest. An honest game sends again.
/// </summary>
/// <param name="most">in bytes</param>
internal sealed class Uploads(long most)
{
    private readonly Lock changing = new();
    private readonly HashSet<Upload> arriving = [];
    private long held;

    public async Task<byte[]> Receive(HttpContext call)
    {
        var upload = new Upload(call);
        call.Response.OnCompleted(() => Release(upload));
        for (var body = call.Request.BodyReader; ; )
        {
            var read = await body.ReadAsync(call.RequestAborted);
            Hold(upload, read.Buffer.Length);
            if (!read.IsCompleted)
            {
                body.AdvanceTo(read.Buffer.Start, read.Buffer.End);
                continue;
            }

            lock (changing)
                arriving.Remove(upload);
            var bytes = read.Buffer.ToArray();
            body.AdvanceTo(read.Buffer.End);
            return bytes;
        }
    }

    private void Hold(Upload upload, long bytes)
    {
        lock (changing)
        {
            if (upload.Bytes == 0)
                arriving.Add(upload);
            held += bytes - upload.Bytes;
            upload.Bytes = bytes;
            while (held > most && arriving.MaxBy(one => one.Slowness) is { } slowest)
            {
                arriving.Remove(slowest);
                held -= slowest.Bytes;
                slowest.Bytes = 0;
                slowest.Call.Abort();
            }
        }
    }

    private Task Release(Upload upload)
    {
        lock (changing)
        {
            arriving.Remove(upload);
            held -= upload.Bytes;
            upload.Bytes = 0;
        }

        return Task.CompletedTask;
    }

    private sealed class Upload(HttpContext call)
    {
        private readonly long began = Stopwatch.GetTimestamp();

        public HttpContext Call => call;

        public long Bytes { get; set; }

        public double Slowness => Bytes * Stopwatch.GetElapsedTime(began).TotalSeconds;
    }
}
