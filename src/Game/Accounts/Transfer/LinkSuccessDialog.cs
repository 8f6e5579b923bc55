using Tessaro.Engine;
using Tessaro.Services.Localization;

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
        var section = AddSection<LinkSuccessSection>();
        section.Init(data);
        section.onReloadPress += HandleClosePress;
        onClosePress += () => onReloadPressed?.Invoke();
        AddSpacer(12);
        FinalizeSections();
    }
}

[Authored]
public sealed class LinkSuccessDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyTextLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString reloadGameLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}

public sealed class LinkSuccessSection : PictureAndTextSection
{
    [Authored]
    private TzoButton reloadButton = null!;

    [Authored]
    private Label reloadButtonLabel = null!;

    public event Action? onReloadPress;

    public void Init(LinkSuccessDialogData dialogData)
    {
        Init(dialogData.bodyTextLocId);
        reloadButtonLabel.Text = dialogData.reloadGameLocId;
        reloadButton.onClick += () => onReloadPress?.Invoke();
    }
}

[Authored]
public sealed class LinkSuccessSectionData : ViewDataTemplate;
