/*
 * Checks how a Label measures, wraps, shortens and shrinks its text. The constructor puts a label
 * of font size 20 into a rectangle of 200 by 100 on a new stage, and the tests then set properties
 * and read widths and heights straight away. The stage is never stepped in between, so a value
 * that was brought up to date only with the next frame would fail here. A line is 1.22 times as
 * high as its font size, which is how Lines turns a height into a number of lines.
 */
using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class LabelTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Label label;

    public LabelTests()
    {
        label = new SceneObject("label", stage.Get<Screen>().Canvas).Add<Label>();
        label.FontSize = 20;
        label.Transform.Size = new Vector2(200, 100);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_text_is_measured_in_the_frame_in_which_it_changes()
    {
        label.Text = "Somebody's safe";
        var width = label.PreferredWidth;
        Assert.InRange(width, 100, 200);
        Assert.Equal(width, label.RenderedWidth);
        // One line at font size 20 is 20 × 1.22 = 24.4 high.
        Assert.Equal(24.4f, label.RenderedHeight, 3);

        label.FontSize = 40;
        Assert.Equal(2 * width, label.PreferredWidth, 2);
        Assert.Equal(2 * width, label.Measure("Somebody's safe").X, 2);
        // Measure goes by the text it is given, not by the label's own, but at the label's present
        // font size.
        Assert.True(label.Measure("2").X < width / 5);
    }

    /// <summary>
    /// The font may shrink from 20 to 16, where a line is 19.52 high. Two wrapped lines then need
    /// 39.04 and fit into 45 but three don't, so the second case is cut, while 100 has room for
    /// five.
    /// </summary>
    [Theory]
    [InlineData("Return five hundred bottles to the machine, and then five hundred more", false, 100, true)]
    [InlineData("Return five hundred bottles to the machine, and then five hundred more", true, 45, true)]
    [InlineData("Return <color=#FFC531>five hundred bottles</color> to the machine at once", false, 100, true)]
    [InlineData("Return five hundred bottles to the machine, and then five hundred more", true, 100, false)]
    [InlineData("Short", false, 10, false)] // too low, but cutting wouldn't help
    [InlineData("Return five hundred to<br>the machine", false, 25, true)]
    public void A_text_too_long_at_its_least_size_ends_in_an_ellipsis(string text, bool wrap, float height, bool isShortened)
    {
        (label.Text, label.Wrap, label.LeastFontSize) = (text, wrap, 16);
        label.Transform.Size = new Vector2(200, height);

        // The ellipsis is only in what is shown; Text keeps what was set.
        Assert.Equal((isShortened, text), (label.IsShortened, label.Text));
        Assert.InRange(label.RenderedWidth, isShortened ? 150 : 0, 200.5f);
        // The single line of the case with height 10 still takes 19.52, hence a bound of at least
        // 20.
        Assert.InRange(label.RenderedHeight, 0, Math.Max(height, 20));
    }

    [Fact]
    public void Lines_break_at_spaces_but_not_within_nobr()
    {
        label.Text = "Return five hundred bottles to the machine";
        var oneLine = label.PreferredWidth;
        label.Wrap = true;
        Assert.Equal(3, Lines());
        Assert.InRange(label.RenderedWidth, 100, 200);
        // PreferredWidth is that of the unbroken text, so wrapping must not change it.
        Assert.Equal(oneLine, label.PreferredWidth);

        // The words in nobr can only move together, so they get the middle line to themselves.
        label.Text = "Return <nobr>five hundred bottles</nobr> to it";
        Assert.Equal(3, Lines());

        // Both kinds of break count, and the empty line between them keeps its height: Return,
        // nothing, five, bottles.
        label.Text = "Return\n\nfive<br>bottles";
        var size = label.Measure(label.Text);
        Assert.Equal(4, Lines());
        Assert.Equal(size, label.Measure("Return\r\n\r\nfive\r\nbottles")); // as some editors end lines

        label.Transform.Size = new Vector2(1000, 100);
        label.Text = "Return five hundred bottles to the machine";
        Assert.Equal(1, Lines());
    }

    [Fact]
    public void A_centred_text_leaves_no_short_word_alone_on_its_last_line()
    {
        const string Greedy = "Return five hundred bottles";
        (label.Text, label.Wrap, label.Alignment) = ($"{Greedy} now", true, TextAlignment.Left);
        // The rectangle is exactly as wide as the first four words, so a left-aligned text fills
        // its first line and leaves "now" alone on the second.
        label.Transform.Size = label.Measure(Greedy);
        var (width, height) = (label.RenderedWidth, label.RenderedHeight);

        label.Alignment = TextAlignment.Centre;
        Assert.Equal(height, label.RenderedHeight);
        // Centred, the text still takes two lines but of similar length. Filling the first line as
        // before would give the full width, and less than half of it can't hold the text in two
        // lines.
        Assert.InRange(label.RenderedWidth, width * 0.5f, width * 0.75f);
    }

    [Fact]
    public void A_word_that_is_too_long_makes_no_other_line_longer()
    {
        (label.Text, label.Wrap) = ("Extraordinarily good for us", true);
        // "Extraordinarily" sticks out on its own line, then come "good for" and "us". If its
        // width became the limit for the others, "good for us" would fit on one line and only two
        // would be left.
        label.Transform.Size = label.Measure("good for");
        Assert.Equal(3, Lines());
    }

    [Theory]
    [InlineData("There is somebody at the front door.", "Wait a moment.")]
    [InlineData("Look behind no. 1, and then in no. 2!", "Nobody saw it.")]
    public void Two_centred_lines_break_between_sentences(string first, string second)
    {
        (label.Text, label.Wrap, label.Alignment) = ($"{first} {second}", true, TextAlignment.Centre);
        // Without its last six characters the measured text is a little too narrow for the whole,
        // which forces one break.
        label.Transform.Size = label.Measure($"{first} {second[..^6]}");

        // The first sentence is the longer one, so the width equals its own only if the break
        // comes right after it. The full stop in "no. 1" must not pass for the end of a sentence.
        Assert.Equal(label.Measure(first).X, label.RenderedWidth, 0.01f);

        label.Text = $"\n{label.Text}"; // its own line breaks stay the only ones
        label.Wrap = false;
        Assert.Equal(label.PreferredWidth, label.RenderedWidth);
    }

    [Fact]
    public void Markup_takes_no_room_unless_it_is_switched_off()
    {
        label.Text = "<size=40>Big</size>";
        Assert.Equal(2 * label.Measure("Big").X, label.PreferredWidth, 2);

        label.Text = "<color=#FFC531>Big</color>";
        Assert.Equal(label.Measure("Big").X, label.PreferredWidth, 2);

        label.Markup = false;
        // With markup off the tags are letters like others: 26 characters are shown against the
        // three of "Big".
        Assert.True(label.PreferredWidth > 5 * label.Measure("Big").X);

        label.Markup = true;
        label.Text = "a < b > c"; // no tag
        // If "< b >" were taken for a tag, both widths would be the same.
        Assert.True(label.PreferredWidth > label.Measure("a  c").X);

        label.Text = "<size=1e30>Big"; // no size either: lines of such letters could never be made even
        Assert.InRange(label.PreferredWidth, 5 * label.Measure("Big").X, 1000);
    }

    [Fact]
    public void Numbers_stand_still_while_they_run()
    {
        // Digits must all be equally wide, even the narrow 1, or a running counter would jitter.
        var width = label.Measure("1,111.10K").X;
        Assert.All(["0,000.00K", "9,784.27K", "1,417.71K"], number => Assert.Equal(width, label.Measure(number).X, 2));
    }

    [Fact]
    public void A_text_too_long_for_its_rectangle_shrinks_when_it_may()
    {
        label.Text = "A long label for a small button";
        Assert.True(label.RenderedWidth > 200);

        label.LeastFontSize = 8;
        // The lower bound shows that the font shrinks no further than it has to.
        Assert.InRange(label.RenderedWidth, 180, 200);

        label.Transform.Size = new Vector2(10, 10);
        // Nothing fits into 10 by 10, so the font stops at its least size and the line sticks out.
        Assert.Equal(8 * 1.22f, label.RenderedHeight, 3);
    }

    [Fact]
    public void Letters_that_the_games_typeface_lacks_do_no_harm()
    {
        foreach (var text in new[] { "Привет", "مرحبا بالعالم", "名前", "🦝", "\uD800", "e\u0301", "\t" })
        {
            label.Text = text;
            Assert.True(label.PreferredWidth > 0, text);
            // Taking a picture has the letters drawn and not just measured, so that a failure
            // there shows up too.
            stage.Get<Screen>().Capture().Dispose();
        }
    }

    /// <summary>
    /// Holds only while the font size is 20 and no markup changes it; rounding takes up the error
    /// of the float division.
    /// </summary>
    private int Lines() => (int)MathF.Round(label.RenderedHeight / (20 * 1.22f));
}
