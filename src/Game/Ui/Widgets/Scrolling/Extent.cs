namespace Vantor;

/// <summary>A range along a scroller's axis.</summary>
internal readonly record struct Extent(float Min, float Max)
{
    public float Length => Max - Min;

    public float Centre => (Min + Max) / 2;

    public Extent Move(float way) => new(Min + way, Max + way);
}
