using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Names the address of a page that opens in the browser, in case none comes up.</summary>
public sealed partial class Loader
{
    private void ConnectPages()
    {
        Stage.Get<InfoPages>().Connect(context.Addresses);
        Stage.Get<Device>().PageOpening += NameAddress;
        Stage.Get<Device>().PageRefused += ShowAddress;
    }

    /// <summary>Beside the button that asked for the page. It goes by itself.</summary>
    private void NameAddress(Uri page)
    {
        var input = Stage.Get<Input>();
        if (IsInGame && HasScreens && input.Hit(input.PointerPosition)?.Object.GetAbove<TzoButton>() is { } pressed)
            Screens.screenController.ShowTooltip(
                pressed.Object,
                new LocalizableString("Page.opening").FormatLocalized(page.GetLeftPart(UriPartial.Path)),
                PositionAlignment.VERTICAL
            );
    }

    /// <summary>Where there is no browser, the player can read the page on another device, or paste its address.</summary>
    private void ShowAddress(Uri page)
    {
        Stage.Get<Device>().Clipboard = page.AbsoluteUri;
        string title = new LocalizableString("NoBrowser.title");
        var message = new LocalizableString("NoBrowser.body").FormatLocalized(page.GetLeftPart(UriPartial.Path));
        if (IsInGame && HasScreens)
        {
            Screens.screenController.HideTooltips();
            Screens.screenController.ShowNotice(title, message);
        }
        else
            embedded?.LoadEmbeddedErrorDialog(message, isFatal: false, BackendResponseError.None, title, dialog =>
                dialog?.ShowAsNotice(title, message, new LocalizableString("Shared.okay"))
            );
    }
}
