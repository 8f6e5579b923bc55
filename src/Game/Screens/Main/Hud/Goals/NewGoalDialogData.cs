using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class NewGoalDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    public Colour titleColor { get; private set; }

    [Authored]
    public Colour goalInfoLabelColor { get; private set; }

    [Authored]
    public Colour goalAmountLabelColor { get; private set; }

    [Authored]
    public LocalizableString confirmButtonLocId { get; private set; } = null!;

    /// <summary>How much wider than usual the button is.</summary>
    [Authored]
    public float confirmButtonPadding { get; private set; }

    public string localizedTitle => titleLocId;
}
