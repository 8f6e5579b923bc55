using System.Buffers;
using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core.Features;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Receives what the calls bring, and limits what all of them hold together until they are answered. When that gets too much, the
/// slowest is dropped: the one that has held the most for the longest. An honest game sends again.
/// </summary>
/// <param name="most">in bytes</param>
internal sealed class Uploads(long most)
{
    private readonly Lock changing = new();
    private readonly HashSet<Upload> arriving = [];
    private long held;

    /// <param name="turns">
    /// One is taken when the call is complete, and given back when the reply is sent: who doesn't read it keeps nobody else waiting.
    /// </param>
    public async Task Answer(HttpContext call, SemaphoreSlim turns, Func<byte[], HttpReply> answer)
    {
        var upload = new Upload(call);
        call.Response.OnCompleted(() => Release(upload));
        var bytes = await ReadAll(call, upload);
        await turns.WaitAsync(call.RequestAborted);
        try
        {
            lock (changing)
                arriving.Remove(upload);
            var reply = answer(bytes);
            bytes = [];
            await Release(upload);

            // By default, who reads no replies keeps the others at the same address waiting for minutes. Downloads may take as long.
            call.Features.GetRequiredFeature<IHttpMinResponseDataRateFeature>().MinDataRate = new(
                bytesPerSecond: 64 << 10,
                gracePeriod: TimeSpan.FromSeconds(20)
            );
            call.Response.StatusCode = reply.Status;
            call.Response.ContentLength = reply.Body.Length;
            await call.Response.Body.WriteAsync(reply.Body, call.RequestAborted);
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
