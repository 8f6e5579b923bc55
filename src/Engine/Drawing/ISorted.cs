namespace Tessaro.Engine;

/// <summary>Has a place of its own in the draw order: a <see cref="Graphic"/>, or a <see cref="Canvas"/> for all that it holds.</summary>
public interface ISorted
{
    int Layer { get; set; }

    int Order { get; set; }

    bool IsAlive { get; }
}
