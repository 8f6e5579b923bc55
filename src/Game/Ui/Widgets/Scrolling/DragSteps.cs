namespace Vantor;

/// <summary>The last steps of a drag, from which content gets its speed when it is let go.</summary>
internal sealed class DragSteps
{
    /// <summary>Who holds the content still for so long doesn't throw it.</summary>
    private const float RestSeconds = 0.1f;

    private readonly Queue<float> steps = new();
    private float newest;

    public void Clear() => steps.Clear();

    public void Add(float step, int most, float now)
    {
        if (steps.Count > 0 && step * steps.Peek() < 0)
            steps.Clear(); // the other way round
        steps.Enqueue(step);
        if (steps.Count > most)
            steps.Dequeue();
        newest = now;
    }

    public float Average(float now) => steps.Count == 0 || now - newest > RestSeconds ? 0 : steps.Average();
}
