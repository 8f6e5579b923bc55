using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ProgressBarTests : IDisposable
{
    private const string Parts =
        """<Sprite field="background" size="100% 100%"/><Sprite field="fill" name="fill" anchor="left" at="10 0" size="100%-20 100%"/>""";

    private readonly WidgetStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(-1, 0, false)]
    [InlineData(0.5f, 100, true)]
    [InlineData(0.01f, 20, true)] // the rounded ends need 20
    [InlineData(1.5f, 200, true)]
    [InlineData(float.NaN, 0, false)] // 0 of 0
    public void It_is_filled_from_the_left_to_its_share(float ratio, float width, bool isSeen)
    {
        var bar = stage.Make<ProgressBar>($"""<ProgressBar size="220 40" resizeable="true">{Parts}</ProgressBar>""");
        var fill = bar.Object.Find("fill")!;
        bar.SetFillSprite(Rounded());

        bar.SetProgress(ratio);
        Assert.Equal((width, 10, isSeen), (fill.Transform.Size.X, fill.Transform.OffsetMin.X, fill.Get<Sprite>()!.Enabled));

        bar.SetProgress(1);
        bar.Transform.Size = new Vector2(320, 40);
        Assert.Equal((300, true), (fill.Transform.Size.X, bar.IsFull()));
    }

    [Theory]
    [InlineData(0.125f, 0.5f, 0)]
    [InlineData(0.5f, 1, 1 / 3f)]
    [InlineData(1, 1, 1)]
    public void Several_parts_fill_one_after_the_other_by_their_widths(float ratio, float first, float second)
    {
        var bar = stage.Make<MultiPartProgressBar>(
            $"""
            <MultiPartProgressBar size="400 40">
              <ProgressBar anchor="left" size="25% 100%">{Parts}</ProgressBar>
              <ProgressBar anchor="right" size="75% 100%">{Parts}</ProgressBar>
            </MultiPartProgressBar>
            """
        );

        bar.SetProgress(ratio);

        Assert.Equal(
            [80 * first, 280 * second],
            bar.Object.GetBelow<Sprite>(includeInactive: true)
                .Where(sprite => sprite.Object.Name == "fill")
                .Select(sprite => MathF.Round(sprite.Transform.Size.X * 1000) / 1000),
            (a, b) => Math.Abs(a - b) < 0.01f
        );
    }

    [Fact]
    public void A_shaped_fill_is_uncovered_where_the_bar_is_when_the_frame_ends()
    {
        var bar = stage.Make<FilledSpriteProgressBar>(
            """<FilledSpriteProgressBar size="400 40"><Sprite field="fillSprite" size="100% 100%"/></FilledSpriteProgressBar>"""
        );
        var fill = bar.Object.GetBelow<Sprite>().Single();

        bar.SetProgress(0.25f);
        bar.Transform.Offset = new Vector2(100, 0);
        stage.Wait(0.1);

        Assert.Equal((-1, 0), (fill.FillLimitMin, fill.FillLimitMax));
    }

    private static Picture Rounded()
    {
        using var bitmap = new SkiaSharp.SKBitmap(30, 10);
        using var png = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 1);
        return new Picture(
            "bar",
            Texture.Decode(png.ToArray(), "bar"),
            new PixelArea(0, 0, 30, 10),
            new Vector2(30, 10),
            null,
            new Insets(10, 0, 10, 0)
        );
    }
}
