using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Names the address of a page that no browser opens.</summary>
public sealed partial class Loader
{
    private void ConnectPages()
    {
        Stage.Get<InfoPages>().Connect(context.Addresses);
        Stage.Get<Device>().PageRefused += ShowAddress;
    }

    /// <summary>Where there is no browser, the player can read the page on another device, or paste its address.</summary>
    private void ShowAddress(Uri page)
    {
        Stage.Get<Device>().Clipboard = page.AbsoluteUri;
        string title = new LocalizableString("NoBrowser.title");
        var message = new LocalizableString("NoBrowser.body").FormatLocalized(page.GetLeftPart(UriPartial.Path));
        if (IsInGame && HasScreens)
            Screens.screenController.ShowNotice(title, message);
        else
            embedded?.LoadEmbeddedErrorDialog(message, isFatal: false, BackendResponseError.None, title, dialog =>
                dialog?.ShowAsNotice(title, message, new LocalizableString("Shared.okay"))
            );
    }
}
