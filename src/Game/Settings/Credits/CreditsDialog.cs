namespace Vantor;

public sealed class CreditsDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 6, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        AddTitle(views.Get<SharedViewData>().localizedCredits, hasCloseButton: true, views.Get<CreditsDialogData>().titleColour);
        AddSection<CreditsContentsView, CreditsContentsViewData>().Init(views.Get<CreditsContentsViewData>());
        AddSpacer(18);
        FinalizeSections();
    }
}
