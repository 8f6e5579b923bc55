using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells the player what became of their save when something was wrong with its files.</summary>
public sealed partial class Loader
{
    private readonly LocalizableString diskFullTitle = new("Recovery.diskFull.title");
    private readonly LocalizableString diskFullMessage = new("Recovery.diskFull.body");

    public void ShowNotice(SaveRecovery recovery)
    {
        if (recovery is SaveRecovery.FoundAgain)
            ShowNotice(new("Recovery.foundAgain.title"), new("Recovery.foundAgain.body"));
        else if (recovery is SaveRecovery.BackToCopy)
            ShowNotice(new("Recovery.backToCopy.title"), new("Recovery.backToCopy.body"));
        else if (recovery is SaveRecovery.NewGame)
            ShowNotice(new("Recovery.newGame.title"), new("Recovery.newGame.body"));
    }

    /// <summary>The server has no code of its own for it, but the player can mend this one and needs to know how.</summary>
    private static bool IsDiskFull(BackendResponseError error, string message) =>
        error is BackendResponseError.CouchbaseException && message == BackendErrorTexts.DiskFull;
}
