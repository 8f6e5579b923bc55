namespace Vantor;

/// <summary>News and terms.</summary>
public sealed partial class ScreenController
{
    public void ShowTitleNews(int newsAmount, Action onClosed) => onClosed();

    public void ShowTerms() => TermsConsent.AskInGame(services);
}
