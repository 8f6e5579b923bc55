/*
 * Prints, for each of the three lists, a count of calls and then the cost of a frame for each form
 * of load. Probe steps a stage until the count has finished, and once more after the probe has
 * left the list. MillisecondsPerFrame fills a stage with movers and divides the processor time of
 * 100 steps. Each measurement has a stage of its own and disposes it, so that one load doesn't
 * weigh on the next.
 */
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>Shows that the update manager calls as often as the engine, and what each way of calling costs.</summary>
internal static class UpdateReport
{
    private const int Frames = 100;
    private const double FrameSeconds = 0.02;

    public static void Print()
    {
        foreach (var list in Enum.GetValues<UpdateLists>())
        {
            Console.WriteLine($"{list}: {Probe(list)}");
            foreach (var form in Enum.GetValues<LoadForm>())
                Console.WriteLine($"  {form, -18}{MillisecondsPerFrame(form, list), 6:0.00} ms of processor time a frame");
        }
    }

    private static string Probe(UpdateLists list)
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        var manager = new SceneObject("updates").Add<VantorGlobalUpdateManager>();
        var probe = new SceneObject("probe").Add(new UpdateProbe(list));
        var frames = new UpdateCounter(manager);
        probe.Subscribe(manager, Frames);
        while (!probe.IsFinished)
            stage.Step(FrameSeconds);

        // Copied before the probe leaves, as ManagerCalls goes on counting; the difference is 0 if
        // the manager has let it go.
        var (byEngine, byManager) = (probe.EngineCalls, probe.ManagerCalls);
        probe.Unsubscribe(manager);
        stage.Step(FrameSeconds);
        // The frames are read after the extra step, so their number takes in those around the
        // count too.
        return $"in {frames.Calls} frames {byEngine} calls by the engine, {byManager} by the manager, {probe.ManagerCalls - byManager} after leaving";
    }

    private static double MillisecondsPerFrame(LoadForm form, UpdateLists list)
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        // The manager has to be there before the load, which looks for it on the same object when
        // it starts.
        new SceneObject("updates").Add<VantorGlobalUpdateManager>().Object.Add(new UpdateLoad(form, list));
        Run(stage); // until the compiler has taken its last look

        var start = Environment.CpuUsage.TotalTime;
        Run(stage);
        // Processor time of the whole process, not time on the clock: 50 ms over the 100 frames
        // are 0.50 ms a frame.
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
    }

    private static void Run(Stage stage)
    {
        for (var i = 0; i < Frames; i++)
            stage.Step(FrameSeconds);
    }
}

/// <summary>A plain object that counts the frames.</summary>
internal sealed class UpdateCounter : IUpdateable
{
    public UpdateCounter(IGlobalUpdateManager manager) => manager.AddToUpdate(this);

    public int Calls { get; private set; }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime) => Calls++;
}
