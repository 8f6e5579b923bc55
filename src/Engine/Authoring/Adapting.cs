namespace Tessaro.Engine;

/// <summary>Keeps a view as its file wants it in the window's present shape.</summary>
internal sealed class Adapting(AdaptableView view, Making making, int situation) : Component
{
    private Screen? screen;

    protected internal override void OnCreated()
    {
        screen = Stage.Get<Screen>();
        screen.Resized += Adapt;
    }

    protected internal override void OnDestroyed() => screen!.Resized -= Adapt;

    private void Adapt()
    {
        if (view.Situation == situation)
            return;

        situation = view.Situation;
        view.PlanFor(situation).Adapt(making);
    }
}
