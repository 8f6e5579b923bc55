/*
 * Extends the screen services with the starts of two account flows: the transfer, and the
 * deletion, which first opens a dialog that asks for confirmation.
 */
namespace Vantor;

/// <summary>What the settings' buttons for accounts open.</summary>
public static class AccountShortcuts
{
    public static void ShowAccountTransfer(this ScreenServices services)
    {
        // Without a first-party service nothing happens.
        if (ServiceLocator.Get<IFirstPartyService>() is { } platform)
            new AccountTransfer(services, platform).Begin();
    }

    public static void ShowAccountDeletion(this ScreenServices services) =>
        services.OpenDialog<DeleteAccountDialog>(dialog => dialog.Init(services));
}
