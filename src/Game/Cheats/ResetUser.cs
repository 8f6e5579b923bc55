using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Starts the account over, after asking.</summary>
public sealed class ResetUser : Component
{
    public const string RESET_USER_SERVICE_CALL = "service/resetUser";

    [Authored]
    private TzoButton button = null!;

    private CheatScreen cheatScreen = null!;
    private ScreenServices services = null!;

    public void Init(CheatScreen cheatScreen, ScreenServices services)
    {
        (this.cheatScreen, this.services) = (cheatScreen, services);
        button.onClick += PromptResetAccount;
    }

    public void PromptResetAccount()
    {
        services.screenController.ShowGenericDialog(
            "ARE YOU SURE?",
            Colour.White,
            "There is no recovery of user data after this point!",
            Colour.White,
            "RESET",
            GenericButtonColor.Red,
            dialog => services.CloseDialog(dialog, HandleReset),
            dialog => services.CloseDialog(dialog, HandleClose)
        );
        cheatScreen.Close();
    }

    public void HandleClose() => cheatScreen.Toggle();

    public void HandleReset() =>
        cheatScreen.ReplaceGame(RESET_USER_SERVICE_CALL, null, HandleResetResponse, "Could not reset the account");

    public void HandleResetResponse(JsonElement response)
    {
        VantorLoadUtility.DeleteContentOverride();
        cheatScreen.DoReset();
    }
}
