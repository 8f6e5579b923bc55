namespace Vantor;

public sealed class SkipSeasonCheatController : CheatController
{
    public override void DoCheat()
    {
        if (services.screenController.currentEpisode is { } season)
            Queue(new SkipSeasonCheatAction(Content, season, services.timerService));
    }
}
