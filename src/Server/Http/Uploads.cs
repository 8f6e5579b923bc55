using System.Buffers;
using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

namespace Vantor.Server;

/// <summary>
/// Receives what the calls bring, and limits what all of them hold together. When that gets too much, the slowest that isn't being
/// answered yet is dropped: the one that has held the most for the longest. An honest game sends again.
/// </summary>
/// <param name="most">in bytes</param>
internal sealed class Uploads(long most)
{
    private readonly Lock changing = new();
    private readonly HashSet<Upload> arriving = [];
    private long held;

    /// <param name="turns">One is taken when the call is complete, and given back with the answer.</param>
    public async Task<T> Receive<T>(HttpContext call, SemaphoreSlim turns, Func<byte[], Task<T>> answer)
    {
        var upload = new Upload(call);
        call.Response.OnCompleted(() => Release(upload));
        var bytes = await ReadAll(call, upload);
        await turns.WaitAsync(call.RequestAborted);
        try
        {
            lock (changing)
                arriving.Remove(upload);
            return await answer(bytes);
        }
        finally
        {
            turns.Release();
        }
    }

    private async Task<byte[]> ReadAll(HttpContext call, Upload upload)
    {
        for (var body = call.Request.BodyReader; ; )
        {
            var read = await body.ReadAsync(call.RequestAborted);
            Hold(upload, read.Buffer.Length);
            if (!read.IsCompleted)
            {
                body.AdvanceTo(read.Buffer.Start, read.Buffer.End);
                continue;
            }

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
