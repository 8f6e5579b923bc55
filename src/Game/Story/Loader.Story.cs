namespace Vantor;

/// <summary>The start-up step of presentations and the story.</summary>
public sealed partial class Loader
{
    private void LoadStory(Action next)
    {
        PresentationUtilities.presentationConfig = Library.Require<PresentationConfig>();
        lifetime.OnEnd(Screens.presentationManager.Cleanup);
        Screens.presentationManager.Load(Screens, Screens.eventManager, _ => next());
    }
}
