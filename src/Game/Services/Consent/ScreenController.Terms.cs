namespace Vantor;

/// <summary>The terms.</summary>
public sealed partial class ScreenController
{
    public void ShowTerms() => TermsConsent.AskInGame(services);
}
