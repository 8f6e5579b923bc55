namespace Tessaro.Engine;

/// <summary>Runs the tweens of a stage.</summary>
public sealed class Tweens : Component
{
    private readonly List<Tween> running = [];

    public static Tweens Of(Stage stage) => stage.Root.GetOrAdd<Tweens>();

    public int Count => running.Count;

    public void CancelAll(SceneObject target) => ForEach(target, tween => tween.Cancel());

    public void PauseAll(SceneObject target) => ForEach(target, tween => tween.IsPaused = true);

    public void ResumeAll(SceneObject target) => ForEach(target, tween => tween.IsPaused = false);

    internal void Add(Tween tween) => running.Add(tween);

    protected internal override void OnUpdate()
    {
        var count = running.Count; // those made by a callback begin in the next frame
        for (var i = 0; i < count; i++)
            Advance(running[i]);

        running.RemoveAll(tween => tween.IsOver);
    }

    private void Advance(Tween tween)
    {
        if (tween.IsOver)
            return;

        try
        {
            tween.Advance(Clock);
        }
        catch (Exception exception)
        {
            tween.Cancel();
            Log.Exception("A tween was cancelled", exception, tween.Target);
        }
    }

    private void ForEach(SceneObject target, Action<Tween> act)
    {
        foreach (var tween in running)
        {
            if (tween.Target == target)
                act(tween);
        }
    }
}
