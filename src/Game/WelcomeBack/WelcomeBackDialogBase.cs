namespace Vantor;

/// <summary>What the welcome shares with the dialog after its video.</summary>
public abstract class WelcomeBackDialogBase : GenericDialog
{
    protected const float Spacing = 10;

    /// <summary>Adds the picture and the amount with its buttons, and completes the dialog.</summary>
    protected WelcomeBackSectionBottom FinishWithTakings(Takings takings, bool isInitialWelcomeScreen)
    {
        AddSection<WelcomeBackDialogImageSection, WelcomeBackDialogImageSectionData>();
        var bottom = AddSection<WelcomeBackSectionBottom, WelcomeBackSectionBottomData>();
        bottom.Init(services.viewDataManager.Get<WelcomeBackSectionBottomData>(), isInitialWelcomeScreen, takings);
        FinalizeSections();
        return bottom;
    }
}
