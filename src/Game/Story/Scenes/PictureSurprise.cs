using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A scene, or the next line of a lesson after a dialog, may come up under a hand that is busy in the alley. What that hand was
/// about to do skips nothing.
/// </summary>
internal sealed class PictureSurprise(Clock clock)
{
    /// <summary>Who clicks sooner, or goes on clicking in such a rhythm, was aiming at what the picture covers.</summary>
    private const double SecondsToNotice = 1;

    /// <summary>Who still clicks after this time wants to read on.</summary>
    private const double Longest = 3;

    private double? began;
    private double lastClick;

    /// <summary>A picture has come up by itself.</summary>
    public void Begin() => began = lastClick = clock.UnscaledNow;

    /// <summary>The player has read on to the picture, and so expects it.</summary>
    public void End() => began = null;

    /// <returns>Whether a click or key that comes now was meant for something else.</returns>
    public bool TakesClick()
    {
        var now = clock.UnscaledNow;
        if (began is not { } time || now - time > Longest || now - lastClick > SecondsToNotice)
            return false;

        lastClick = now;
        return true;
    }
}
