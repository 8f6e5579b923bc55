namespace Vantor;

/// <summary>Ways out of a failed start, for trying out new content on a test server. No step of the start leads here.</summary>
public sealed partial class Loader
{
    /// <summary>Asks for the server's settings again. A start that still waits for them goes on with the answer.</summary>
    public void HandleIterationModeNoUpdate() => RequestGameSettings();

    /// <summary>Makes the dialog's button erase the player, whose save doesn't fit the content any more, and start again.</summary>
    public void HandleIterationUserErroDialog(EmbeddedErrorDialog errorDialog) =>
        errorDialog.onConfirmPressed += _ =>
        {
            Services.actionManager.StopProcessing(); // what is unsent belongs to the game that is erased
            Backend.MakeServiceCallAsync(ResetUser.RESET_USER_SERVICE_CALL, null, _ => HardReset());
        };
}
