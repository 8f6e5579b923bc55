namespace Vantor;

/// <summary>The chosen game is linked. The only way on is to start again with it.</summary>
public sealed class LinkSuccessDialog : GenericDialog
{
    public event Action? onReloadPressed;

    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<LinkSuccessDialogData>();
        AddTitle(data.titleLocId, hasCloseButton: false, data.titleColor);
        var section = AddSection<LinkSuccessSection, LinkSuccessSectionData>();
        section.Init(data);
        section.onReloadPress += HandleClosePress;
        onClosePress += () => onReloadPressed?.Invoke();
        AddSpacer(12);
        FinalizeSections();
    }
}
