using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class RectTests
{
    private static readonly Rect Field = new(1, 2, 10, 20);

    public static TheoryData<string, object, object> Cases =>
        new()
        {
            { "offset", Field.Offset(1, -1), new Rect(2, 1, 10, 20) },
            { "expand", Field.Expand(4), new Rect(-1, 0, 14, 24) },
            { "split x", Field.SplitX(2), new[] { new Rect(1, 2, 5, 20), new Rect(6, 2, 5, 20) } },
            { "split y", Field.SplitY(2), new[] { new Rect(1, 2, 10, 10), new Rect(1, 12, 10, 10) } },
            { "slice x", Field.SliceX(3), new[] { new Rect(1, 2, 3, 20), new Rect(4, 2, 7, 20) } },
            { "slice share y", Field.SliceProportionY(0.25f), new[] { new Rect(1, 2, 10, 5), new Rect(1, 7, 10, 15) } },
            { "share", new Vector2(6, 32).NormalizeWithin(Field, clamp: false), new Vector2(0.5f, 1.5f) },
            { "clamped share", new Vector2(6, 32).NormalizeWithin(Field, clamp: true), new Vector2(0.5f, 1) },
            { "combine", Field.Combine(new Rect(0, 30, 2, -5)), new Rect(0, 2, 11, 28) },
            { "around one", new[] { Field }.GetEncompassingRect(), Field },
            { "around none", Array.Empty<Rect>().GetEncompassingRect(), default(Rect) },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rectangles_are_reckoned(string what, object result, object expected) =>
        Assert.True(
            result is Rect[] parts ? parts.SequenceEqual((Rect[])expected) : result.Equals(expected),
            $"{what}: {result}"
        );

    [Fact]
    public void On_the_screen_a_rectangle_stands_beside_what_the_window_shows_left_of_the_game()
    {
        using var stage = new Stage();
        stage.Get<Screen>().Resize(1000, 960);
        var margin = stage.Get<Screen>().Margin;
        Assert.True(margin.X > 0);
        Assert.Equal(new Rect(1 + margin.X, 2, 10, 20), Field.ToScreenSpace());
    }
}
