/*
 * Shows one line of text at a time: Init puts up the first, and each Next moves on, pops the
 * bubble and reports once the last is reached.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public sealed class DumpsterFireFtuePromptDialogSpeechBubbleSection : GenericDialogSectionBase
{
    [Authored]
    private Label line = null!;

    [Authored]
    private Animator bubble = null!;

    private LocalizableString[] strings = [];
    private int currentIndex;

    /// <summary>Called when <see cref="Next"/> has reached the last line.</summary>
    public Action? onFinishDialog { get; set; }

    public void Init(LocalizableString[] localizableStrings)
    {
        (strings, currentIndex) = ([.. localizableStrings], 0);
        line.Text = strings[0];
    }

    public void Next()
    {
        // Stays on the last line. Of three lines, the second call shows index 2 and reports the
        // end. A single line is reported by the first call, not by Init.
        currentIndex = Math.Min(currentIndex + 1, strings.Length - 1);
        line.Text = strings[currentIndex];
        bubble.Play("Pop");
        if (currentIndex == strings.Length - 1)
            onFinishDialog?.Invoke();
    }
}
