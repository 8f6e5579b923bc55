using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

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
