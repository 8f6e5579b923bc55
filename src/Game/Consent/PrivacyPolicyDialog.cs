using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks for consent to the terms, with links to them. There is no way out but to agree.</summary>
public sealed class PrivacyPolicyDialog : StartupDialog
{
    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Label bodyLabel = null!;

    [Authored]
    private TzoButton tosButton = null!;

    [Authored]
    private Label tosButtonLabel = null!;

    [Authored]
    private TzoButton privacyPolicyButton = null!;

    [Authored]
    private Label privacyPolicyButtonLabel = null!;

    [Authored]
    private TzoButton agreeButton = null!;

    [Authored]
    private Label agreeButtonLabel = null!;

    [Authored]
    private SceneObject loadingSpinner = null!;

    public void Init(PrivacyPolicyDialogViewData data, Action onAgree) => Init(data.texts, onAgree);

    public void Init(PrivacyPolicyDialogData data, Action onAgree)
    {
        ShowTitle(data.titleText);
        titleLabel.Colour = data.titleColor;
        headerLabel.Text = data.headerText;
        bodyLabel.Text = data.bodyText;
        tosButtonLabel.Text = data.tosButtonText;
        privacyPolicyButtonLabel.Text = data.privacyPolicyButtonText;
        agreeButtonLabel.Text = data.agreeButtonText;
        loadingSpinner.IsActiveSelf = false;

        var pages = Stage.Get<InfoPages>();
        OnPress(tosButton, () => pages.Open(data.tosURL));
        OnPress(privacyPolicyButton, () => pages.Open(data.privacyPolicyURL));
        OnPress(agreeButton, () => Agree(onAgree));
    }

    private void Agree(Action onAgree)
    {
        ShowWaiting(agreeButton, agreeButtonLabel, loadingSpinner);
        tosButton.Enabled = false;
        onAgree();
    }
}

/// <summary>The texts and links of the dialog that asks for consent to the terms.</summary>
[Authored]
public sealed class PrivacyPolicyDialogData : DataAsset
{
    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;

    [Authored]
    public LocalizableString titleText { get; private set; } = null!;

    [Authored]
    public LocalizableString headerText { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyText { get; private set; } = null!;

    [Authored]
    public LocalizableString tosButtonText { get; private set; } = null!;

    [Authored]
    public LocalizableString privacyPolicyButtonText { get; private set; } = null!;

    [Authored]
    public LocalizableString agreeButtonText { get; private set; } = null!;

    /// <summary>A whole address, or the name of one of the <see cref="InfoPages"/>; so is the next.</summary>
    [Authored]
    public string tosURL { get; private set; } = null!;

    [Authored]
    public string privacyPolicyURL { get; private set; } = null!;
}

/// <summary>The dialog that asks a player inside the game, when the terms have changed.</summary>
[Authored]
public sealed class PrivacyPolicyDialogViewData : ViewDataTemplate, IDialogViewData
{
    [Authored, Layer]
    public int overrideLayer { get; private set; }

    [Authored]
    public PrivacyPolicyDialogData texts { get; private set; } = null!;
}
