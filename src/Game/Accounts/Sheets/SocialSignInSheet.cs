using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks for the name that others will see, and whether the game may look for friends.</summary>
public sealed class SocialSignInSheet : StandInSheet
{
    private const float SecondsToOpen = 0.3f;

    [Authored]
    private InputField playerName = null!;

    [Authored]
    private TzoButton findFriends = null!;

    public void Init(ScreenServices services, string name, Action<SocialProfileChoice?> onAnswer)
    {
        Init(services, () => onAnswer(null));
        playerName.Text = name;
        playerName.Changed += _ => signInButton.SetEnabled(!string.IsNullOrWhiteSpace(playerName.Text));
        signInButton.SetEnabled(name.Length > 0);
        SignInByEnter(playerName);
        lifetime.After(SecondsToOpen, playerName.BeginEditing); // there is nothing else to type into
        findFriends.onClick += () => services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        signInButton.onClick += () =>
        {
            var choice = new SocialProfileChoice(playerName.Text.Trim(), findFriends.isOn);
            Confirm(() => onAnswer(choice));
        };
    }
}

[Authored]
public sealed class SocialSignInSheetData : ViewDataTemplate, IDialogViewData;
