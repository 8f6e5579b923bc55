using Tessaro.Engine;

namespace Vantor;

/// <summary>The start-up step of the outside services that need the game's screens.</summary>
public sealed partial class Loader
{
    private void LoadHostedBackend(Action next)
    {
        var hosted = ServiceLocator.Get<PlayFabService>()!;
        hosted.Initialize(Library.Require<PlayFabServiceConfig>());
        lifetime.OnEnd(hosted.SignOut);
        ConnectSignInSheets(Screens);
        next();
    }

    private void ConnectSignInSheets(ScreenServices screens)
    {
        var (platform, network) = (Stage.Get<LocalGameService>(), Stage.Get<LocalSocialNetwork>());
        platform.AskForCode = (code, answer) =>
            StandInSheet.Show<AccountCodeSheet>(screens, sheet => sheet.Init(screens, code, answer));
        network.AskForProfile = (name, answer) =>
            StandInSheet.Show<SocialSignInSheet>(screens, sheet => sheet.Init(screens, name, answer));
        lifetime.OnEnd(() => (platform.AskForCode, network.AskForProfile) = (null, null));
    }
}
