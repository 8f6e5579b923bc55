namespace Vantor;

/// <summary>Settings, inbox, news and terms.</summary>
public sealed partial class ScreenController
{
    public void ShowSocialReward(Action onClosed) => onClosed();

    public void ShowTitleNews(int newsAmount, Action onClosed) => onClosed();

    /// <summary>A message that is reported as closed is claimed for good. Nothing can show one yet, so it stays on the server.</summary>
    public void ShowMessage(MessageQueuePayload message, Action onClosed) { }

    public void ShowTerms() => TermsConsent.AskInGame(services);
}
