namespace Vantor;

/// <summary>The start-up step of the main screen and its bars.</summary>
public sealed partial class Loader
{
    private void LoadMainScreen(Action next)
    {
        lifetime.OnEnd(Screens.rewardAnimationManager.Cleanup);
        next();
    }
}
