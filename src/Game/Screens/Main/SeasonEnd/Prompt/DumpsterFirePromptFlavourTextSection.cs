/*
 * Puts the given string into its label as it is, without localizing it.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class DumpsterFirePromptFlavourTextSection : GenericDialogSectionBase
{
    [Authored]
    private Label flavourText = null!;

    public void Init(string text) => flavourText.Text = text;
}
