using Tessaro.Engine;

namespace Vantor;

/// <summary>The alley goes on to the left and right of the game where the window is wider, and so does the fair.</summary>
public sealed class WindowSides : Component
{
    [Authored]
    private Picture left = null!;

    [Authored]
    private Picture right = null!;

    [Authored]
    private Picture leftAtFair = null!;

    [Authored]
    private Picture rightAtFair = null!;

    public void Show(bool isAtFair) =>
        Stage.Get<Screen>().Sides = isAtFair ? new Sides(leftAtFair, rightAtFair) : new Sides(left, right);

    protected override void OnDestroyed() => Stage.Get<Screen>().Sides = null;
}
