using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The row among the store's eggs that leads to the <see cref="FreeEggsDialog"/>.</summary>
public sealed class FreeEggsStoreButtonSection : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label freeEggsLabel = null!;

    [Authored]
    private Label buttonLabel = null!;

    public void Init(FreeEggsStoreButtonSectionData data, bool isEnable)
    {
        (freeEggsLabel.Text, buttonLabel.Text) = (data.freeEggsLabelLoc, data.buttonLabelLoc);
        button.SetEnabled(isEnable);
        button.onClick += HandlePress;
    }
}

[Authored]
public sealed class FreeEggsStoreButtonSectionData : ViewDataTemplate
{
    public LocalizableString buttonLabelLoc = null!;
    public LocalizableString freeEggsLabelLoc = null!;
}
