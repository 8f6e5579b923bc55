/*
 * Builds AdvancedLayoutGroup containers from markup and checks where their children end up. Group
 * makes the container on the shared stage, and Places turns world bounds back into layout units,
 * counted right and down from the container's upper left corner. Expected places are therefore
 * plain strings, in child order. The rectangles of the content are checked apart, as they count
 * upwards from below.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>Children of 100 x 40; their places are read as the distance of their upper left corner from the container's.</summary>
public sealed class LayoutTests : IDisposable
{
    private readonly WidgetStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// In the first case three children and two gaps need 320 of 330, and the next row starts at 40
    /// + 5. With a width of exactly 320 just two fit. A centred last row is centred on the widest
    /// row, (300 - 100) / 2 = 100, not on the container. CenterAll halves what is left over: (330 -
    /// 300) / 2 = 15 and (200 - 80) / 2 = 60.
    /// </summary>
    [Theory]
    [InlineData("330 200", "mainSpacing='10' secondarySpacing='5'", 4, "0 0, 110 0, 220 0, 0 45")]
    [InlineData("320 200", "mainSpacing='10' secondarySpacing='5'", 4, "0 0, 110 0, 0 45, 110 45")] // an exact fit wraps
    [InlineData("900 200", "wrapAfterNumElements='2'", 3, "0 0, 100 0, 0 40")]
    [InlineData("330 200", "centerLastRowOrColumn='true'", 4, "0 0, 100 0, 200 0, 100 40")]
    [InlineData("330 200", "mainOrder='RightToLeft' secondaryOrder='BottomToTop'", 4, "230 160, 130 160, 30 160, 230 120")]
    [InlineData("400 110", "mainOrder='TopToBottom' secondaryOrder='LeftToRight' secondarySpacing='10'", 3, "0 0, 0 40, 110 0")]
    [InlineData("400 110", "mainOrder='BottomToTop' secondaryOrder='RightToLeft'", 3, "300 70, 300 30, 200 70")]
    [InlineData("330 200", "centeringMode='CenterAll'", 4, "15 60, 115 60, 215 60, 15 100")]
    public void Children_follow_each_other_and_wrap(string size, string settings, int count, string places)
    {
        var group = Group(
            size,
            $"wrappingMode='Wrap' {settings}",
            string.Concat(Enumerable.Repeat("<Object min='100 40'/>", count))
        );

        Assert.Equal(places, Places(group));
    }

    [Fact]
    public void Separators_start_and_end_rows_with_room_of_their_own()
    {
        var group = Group(
            "900 300",
            "wrappingMode='Wrap'",
            """
            <Object min="100 40"/>
            <LayoutSeparator min="100 40" wrapBeforeThisElement="true" spacingBeforeElement="7"/>
            <LayoutSeparator min="100 40" wrapAfterThisElement="true" spacingAfterElement="9"/>
            <Object min="100 40"/>
            """
        );

        // The second row starts at 40 + 7 = 47. The wrap after the third child adds its own
        // spacing: 47 + 40 + 9 = 96.
        Assert.Equal("0 0, 0 47, 100 47, 0 96", Places(group));
    }

    /// <summary>
    /// Filling the width gives 200 / 50 = 4, filling the height 200 / 20 = 10, even though the
    /// child then becomes 500 wide. A manual scale is used as given, although the shape is to be
    /// kept.
    /// </summary>
    [Theory]
    [InlineData("FillWidth", "true", 4, 4)]
    [InlineData("FillWidth", "false", 4, 1)]
    [InlineData("FillHeight", "true", 10, 10)]
    [InlineData("Manual", "true", 2, 3)]
    public void Children_grow_with_the_container(string mode, string keepsShape, float x, float y)
    {
        var group = Group(
            "200 200",
            $"scalingMode='{mode}' manualScale='2 3' maintainChildAspectRatio='{keepsShape}'",
            "<Object min='50 20'/>"
        );

        Assert.Equal(new Vector3(x, y, 1), group.Object.Children[0].Transform.LocalScale);
        Assert.Equal(new Vector2(50 * x, 20 * y), group.contentRect.Size);
    }

    [Theory]
    [InlineData("LeftToRight", "TopToBottom", "None", 0, 160)]
    [InlineData("RightToLeft", "BottomToTop", "None", 100, 0)]
    [InlineData("LeftToRight", "TopToBottom", "CenterOnMainAxis", 50, 160)]
    [InlineData("RightToLeft", "TopToBottom", "CenterAll", 50, 80)]
    public void The_content_is_measured_from_the_lower_left_corner(
        string main,
        string secondary,
        string centering,
        float x,
        float y
    )
    {
        var group = Group(
            "200 200",
            $"mainOrder='{main}' secondaryOrder='{secondary}' centeringMode='{centering}'",
            "<Object min='100 40'/>"
        );

        Assert.Equal(new Rect(x, y, 100, 40), group.contentRect);
        // The same rectangle, but measured from the container's middle, so half of its 200 is
        // taken off both coordinates.
        Assert.Equal(new Rect(x - 100, y - 100, 100, 40), group.scrollableRect);
    }

    [Fact]
    public void It_lays_out_anew_when_children_or_its_size_change_unless_locked()
    {
        // The inactive child takes no room, and the last object has no LayoutElement, so Places
        // leaves it out.
        var group = Group(
            "250 200",
            "wrappingMode='Wrap'",
            "<Object min='100 40'/><Object min='100 40' active='false'/><Object min='100 40'/><Object/>"
        );
        Assert.Equal("0 0, 100 0", Places(group));

        group.Object.Children[1].IsActiveSelf = true;
        group.ForceUpdateContents();
        Assert.Equal("0 0, 100 0, 0 40", Places(group));

        // While locked, a new size moves nothing; unlocking with updateContents catches up.
        // Destroying a child later needs no such call.
        group.Lock();
        group.Transform.Size = new Vector2(900, 200);
        Assert.Equal("0 0, 100 0, 0 40", Places(group));
        group.Unlock(updateContents: true);
        Assert.Equal("0 0, 100 0, 200 0", Places(group));

        group.Object.Children[0].Destroy();
        Assert.Equal("0 0, 100 0", Places(group));
    }

    private static string Places(AdvancedLayoutGroup group)
    {
        var container = group.Transform.WorldBounds;
        var children = group
            .Object.Children.Where(child => child.IsActiveSelf && child.Get<LayoutElement>() is not null)
            .Select(child => child.Transform.WorldBounds);
        return string.Join(
            ", ",
            children.Select(child => $"{Units(child.Left - container.Left)} {Units(container.Top - child.Top)}")
        );
    }

    /// <summary>
    /// A world unit is 100 layout units. Rounding keeps float errors out of the compared text.
    /// </summary>
    private static float Units(float inWorld) => MathF.Round(inWorld * 100);

    private AdvancedLayoutGroup Group(string size, string settings, string children) =>
        stage.Make<AdvancedLayoutGroup>($"<AdvancedLayoutGroup size='{size}' {settings}>{children}</AdvancedLayoutGroup>");
}
