/*
 * Writes the factor and the time left, once per second at most from DoUpdate and at once when the
 * multiplier reports a change. Init must come before either.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The factor on the television's screen, and the time left below it.</summary>
public sealed class VideoAdMultiplierStatusUpdater : Component, IUpdateable
{
    [Authored]
    private Label factorText = null!;

    [Authored]
    private Label timeText = null!;

    private VideoAdMultiplier multiplier = null!;
    /// <summary>
    /// No shown time gives -1, so the first update writes the labels.
    /// </summary>
    private long shownSeconds = -1;

    public void Init(VideoAdMultiplier multiplier) => this.multiplier = multiplier;

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        // Compares whole seconds: 61999 and 61000 both give 61, and nothing is rewritten. Reading
        // isActive each frame also lets the end be noticed.
        if (Object.IsActive && multiplier.isActive && multiplier.remainingVideoAdMultiplierDuration / 1000 != shownSeconds)
            UpdateText();
    }

    public void HandleVideoAdActiveChanged(bool isActive) => UpdateText();

    public void UpdateText()
    {
        var left = multiplier.remainingVideoAdMultiplierDuration;
        shownSeconds = left / 1000;
        // Both labels are emptied once the time is up.
        factorText.Text = left > 0 ? $"x{multiplier.factorText}" : "";
        timeText.Text = left > 0 ? TimeFormatter.TimeFormat(left, toMinExpression: true) : "";
    }
}
