namespace Vantor;

public sealed class CompleteSeasonCheatController : CheatController
{
    public override void DoCheat()
    {
        if (Content.currentEpisode is { } season)
            Queue(new CompleteSeasonCheatAction(season, services.timerService));
    }
}
