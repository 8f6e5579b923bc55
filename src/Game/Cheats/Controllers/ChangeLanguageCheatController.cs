using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public sealed class ChangeLanguageCheatController : CheatController
{
    [Authored]
    private Dropdown languageDropdown = null!;

    private LocalizationMetaData Languages => Stage.Get<AssetLibrary>().Require<LocalizationMetaData>();

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        languageDropdown.Options = Languages.displayNames;
        languageDropdown.Value = Languages.libraries.ToList().IndexOf(LocalizationManager.GetChosenLibrary(Languages));
    }

    public override void DoCheat()
    {
        if (Languages.libraries.ElementAtOrDefault(languageDropdown.Value) is not { } library)
            return;

        Stage.Get<Preferences>().SetString(LocalizationManager.LANGUAGE_PREF, library);
        cheatScreen.DoReset();
    }
}
