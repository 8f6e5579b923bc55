using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>What fits itself to the window, in several windows.</summary>
public sealed class AdaptingTests : IDisposable
{
    private readonly WidgetStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(360, 780)]
    [InlineData(1200, 1600)]
    public void A_sprite_stays_in_its_corner_and_another_covers_the_window(int width, int height)
    {
        var corner = stage.Make<WorldSpaceScreenAnchor>(
            """
            <WorldSpaceScreenAnchor size="80 60" snapBehaviour="TopRightCorner" snapUsingObjectEdges="true">
              <margins right="0.1" top="0.2"/>
              <Sprite size="100% 100%"/>
            </WorldSpaceScreenAnchor>
            """
        );
        var cover = stage.Make<WorldSpaceScreenAnchor>(
            """
            <WorldSpaceScreenAnchor size="50 50" stretchBehaviour="StretchBoth"><Sprite size="100% 100%"/></WorldSpaceScreenAnchor>
            """
        );
        stage.Wait(0.1);
        stage.Stage.Get<Screen>().Resize(width, height);

        var window = stage.Stage.Get<Screen>().Canvas.Transform.WorldBounds;
        Near(
            new Vector2(window.Right - 0.1f, window.Top - 0.2f),
            new Vector2(corner.Transform.WorldBounds.Right, corner.Transform.WorldBounds.Top)
        );
        Near(window.Size, cover.Transform.WorldBounds.Size);
    }

    [Theory]
    [InlineData("stretchBehaviour='StretchBoth'", 300, 200)]
    [InlineData("stretchBehaviour='StretchHorizontal' maintainAspectRatio='true'", 300, 600)]
    [InlineData("stretchBehaviour='StretchVertical'", 50, 200)]
    [InlineData("stretchBehaviour='StretchBoth' scaleUsingSlicedSpriteSize='true'", 300, 200)]
    public void A_sprite_is_stretched_over_another_object(string settings, float width, float height)
    {
        var frame = stage
            .Make<SpriteScaleLayout>(
                $"""
                <SpriteScaleLayout size="300 200" at="70 0">
                  <Sprite field="spriteRenderer" name="room" size="1 1"/>
                  <SpriteTransform containerRectTransform="up" {settings}><Sprite name="cover" mode="Sliced" size="50 100"/></SpriteTransform>
                </SpriteScaleLayout>
                """
            )
            .Object;

        Near(new Vector2(3, 2), frame.Find("room")!.Transform.WorldBounds.Size);
        var cover = frame.Find("SpriteTransform/cover")!.Transform.WorldBounds;
        Near(new Vector2(width, height) / 100, cover.Size);
        Near(new Vector2(0.7f, 0), cover.Centre);
    }

    [Fact]
    public void Scaling_after_the_stretch_counts_once_however_often_the_window_changes()
    {
        var banner = stage.Make<WorldSpaceScreenAnchor>(
            """
            <WorldSpaceScreenAnchor size="50 50" stretchBehaviour="StretchHorizontal">
              <postStretchScaling enabled="true" behaviour="Multiplicative" value="1 2 1"/>
              <Sprite size="100% 100%"/>
            </WorldSpaceScreenAnchor>
            """
        );
        stage.Stage.Get<Screen>().Resize(960, 1280);
        stage.Stage.Get<Screen>().Resize(720, 1280);

        Near(new Vector2(7.2f, 1), banner.Transform.WorldBounds.Size);
    }

    [Fact]
    public void What_a_window_shape_changes_goes_back_with_it()
    {
        var pad = stage.Make<DeviceAspectTransform>(
            """
            <DeviceAspectTransform name="pad" size="100 100" at="10 0" specifiedAspectRatio="0.7" activatesOn="SpecifiedAspectAndWider" activate="extra" deactivate="usual" methods="bell.Disable">
              <scale enabled="true" behaviour="Multiplicative" value="2 2 1"/>
              <right enabled="true" value="30"/>
              <Object name="extra" active="false"/>
              <Object name="usual"/>
              <TzoButton name="bell" size="10 10"><clip name="Disabled" while="Disabled" alpha="1"/></TzoButton>
            </DeviceAspectTransform>
            """
        );
        var place = pad.Transform;
        string State() =>
            $"{place.LocalScale.X} {place.OffsetMax.X} {place.Object.Find("extra")!.IsActive} {place.Object.Find("usual")!.IsActive} {pad.Object.GetBelow<TzoButton>().Single().isEnabled}";
        var before = State();

        stage.Stage.Get<Screen>().Resize(960, 1280);
        Assert.Equal("2 -30 True False False", State());
        stage.Stage.Get<Screen>().Resize(900, 1280);
        Assert.Equal("2 -30 True False False", State());

        stage.Stage.Get<Screen>().Resize(720, 1280);
        Assert.Equal(before.Replace("True True", "True False"), State());
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"{actual} instead of {expected}");
}
