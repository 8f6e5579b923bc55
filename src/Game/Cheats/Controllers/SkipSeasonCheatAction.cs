namespace Vantor;

/// <summary>Goes on to the next season without a fire. The screens follow by themselves.</summary>
public sealed class SkipSeasonCheatAction(VantorContent content, Episode season, ITimerService timerService)
    : CheatAction(timerService)
{
    public override void Do()
    {
        if (season.CanAscend())
        {
            season.BeginAscend();
            return;
        }

        foreach (var scheme in season.businesses.OfType<VantorScheme>())
        {
            scheme.StopAutomation();
            scheme.businessSavedData.Ascend();
        }

        content.contentSavedData.IncrementPlaythrough(content.contentData);
        season.seasonSavedData.Ascend();
        season.FireAscend();
    }
}

public sealed class SkipSeasonCheatController : CheatController
{
    public override void DoCheat()
    {
        if (services.screenController.currentEpisode is { } season)
            Queue(new SkipSeasonCheatAction(Content, season, services.timerService));
    }
}
