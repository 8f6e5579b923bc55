/*
 * Time stands still until a test sets now; both Unix stamps follow from it, and Tick does not move
 * it.
 */
using Tessaro.Core;
using Tessaro.Services.Time;

namespace Vantor.Tests;

internal sealed class TestClock : ITimeProvider
{
    public DateTime now { get; set; } = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    public long GetUnixTimeStampInSeconds() => now.ToUnixSeconds();

    public long GetUnixTimeStampInMilliseconds() => now.ToUnixMilliseconds();

    public void Begin() { }

    public void Tick(float tickFreq) { }
}
