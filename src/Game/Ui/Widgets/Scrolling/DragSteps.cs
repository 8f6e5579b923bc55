namespace Vantor;

/// <summary>The most recent steps of a drag. They give the content its speed when the player lets go.</summary>
internal sealed class DragSteps
{
    /// <summary>If the pointer rests this long before the release, the content isn't thrown.</summary>
    private const float RestSeconds = 0.1f;

    private readonly Queue<float> steps = new();
    private double newest;

    public void Clear() => steps.Clear();

    public void Add(float step, int most, double now)
    {
        if (steps.Count > 0 && step * steps.Peek() < 0)
            steps.Clear(); // the drag changed direction
        steps.Enqueue(step);
        if (steps.Count > most)
            steps.Dequeue();
        newest = now;
    }

    public float Average(double now) => steps.Count == 0 || now - newest > RestSeconds ? 0 : steps.Average();
}
