using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

public sealed class MockEventCheatController : CheatController
{
    [Authored]
    private InputField preShowDateSecondsFromNow = null!;

    [Authored]
    private InputField startDateSecondsFromNow = null!;

    [Authored]
    private InputField endDateSecondsFromNow = null!;

    [Authored]
    private InputField requiredCompleteEpisodeId = null!;

    public override void DoCheat()
    {
        if (
            DateIn(preShowDateSecondsFromNow) is { } preShow
            && DateIn(startDateSecondsFromNow) is { } start
            && DateIn(endDateSecondsFromNow) is { } end
        )
            services.eventManager.UpdateActiveEventDataWithMockEvent(preShow, start, end, requiredCompleteEpisodeId.Text);
    }

    /// <summary>In seconds since 1970.</summary>
    private string? DateIn(InputField secondsFromNow) =>
        ((long?)(services.timerService.GetUnixTimeStampInMilliseconds() / 1000 + NumberIn(secondsFromNow)))?.ToString(
            CultureInfo.InvariantCulture
        );
}
