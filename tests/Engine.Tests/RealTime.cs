using System.Diagnostics;
using System.Threading;

namespace Tessaro.Engine.Tests;

internal static class RealTime
{
    /// <summary>Steps the stage until other threads have done their work, for which a busy machine gets a minute.</summary>
    public static void StepUntil(this Stage stage, Func<bool> isReady)
    {
        for (var watch = Stopwatch.StartNew(); !isReady(); stage.Step(0.01))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "It never got ready.");
            Thread.Sleep(1);
        }
    }
}
