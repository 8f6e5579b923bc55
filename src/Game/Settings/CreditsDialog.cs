using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public sealed class CreditsDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 6, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        AddTitle(services.shared.localizedCredits, hasCloseButton: true, views.Get<CreditsDialogData>().titleColour);
        AddSection<CreditsContentsView>().Init(views.Get<CreditsContentsViewData>());
        AddSpacer(18);
        FinalizeSections();
    }
}

[Authored]
public sealed class CreditsDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
}

/// <summary>The line-up and the credits below it. A longer text makes the section higher.</summary>
public sealed class CreditsContentsView : GenericDialogSectionBase
{
    [Authored]
    private Label creditsLabel = null!;

    public void Init(CreditsContentsViewData data)
    {
        creditsLabel.Text = data.creditsContentText;
        height += creditsLabel.PreferredHeight - creditsLabel.Transform.Size.Y; // the label stretches with the section
    }
}

[Authored]
public sealed class CreditsContentsViewData : ViewDataTemplate
{
    public LocalizableString creditsContentText = null!;
}
