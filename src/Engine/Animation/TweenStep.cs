namespace Tessaro.Engine;

internal sealed class TweenStep(Func<Action<float>> begin, double start, float seconds, Ease ease, int loops, bool pingPong)
{
    private Action<float>? apply;
    private bool over;

    public void Advance(double time)
    {
        if (over || time < start)
            return;

        apply ??= begin();
        var runs = seconds > 0 ? (time - start) / seconds : loops;
        over = runs >= loops;
        apply(over ? LastShare : Share(runs));
    }

    /// <summary>The exact end value, which some curves miss slightly.</summary>
    private float LastShare => pingPong && loops % 2 == 0 ? 0 : 1;

    private float Share(double runs)
    {
        var run = (int)runs;
        var share = (float)(runs - run);
        if (pingPong && run % 2 == 1)
            share = 1 - share;

        return TweenEquations.ChangeFloat(share, 0, 1, 1, ease);
    }
}
