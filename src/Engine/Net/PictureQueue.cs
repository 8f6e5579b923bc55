namespace Tessaro.Engine;

/// <summary>Starts a stage's picture downloads a few at a time, in the order in which they were asked for.</summary>
internal sealed class PictureQueue
{
    private const int MostAtOnce = 6;

    private readonly Queue<PictureDownload> waiting = new();
    private readonly List<PictureDownload> running = [];

    public PictureQueue() => Stage.Current.Stepping += Advance;

    public void Add(PictureDownload download)
    {
        waiting.Enqueue(download);
        StartNext();
    }

    private void Advance()
    {
        foreach (var download in running)
        {
            if (!download.IsUnderWay)
                download.Finish();
        }

        running.RemoveAll(static download => download.IsDone);
        StartNext();
    }

    private void StartNext()
    {
        while (running.Count < MostAtOnce && waiting.TryDequeue(out var next))
        {
            if (next.IsDone)
                continue; // aborted while it waited

            running.Add(next);
            next.Start();
        }
    }
}
