using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>One page in the <see cref="FreeEggsDialog"/>: a button with its reward, or a tick once that is claimed.</summary>
public sealed class FreeEggsDialogElementSection : GenericDialogSectionBase
{
    [Authored]
    private Label elementLabel = null!;

    [Authored]
    private Sprite elementImage = null!;

    [Authored]
    private TzoButton elementButton = null!;

    [Authored]
    private Label elementButtonLabel = null!;

    [Authored]
    private SceneObject elementClaimedMark = null!;

    private string amount = "";

    public event Action<SocialRewardData>? onElementButtonPressed;

    public void Init(
        SocialRewardData socialRewardData,
        VantorRewardManager rewardManager,
        Picture? icon,
        Colour colour,
        bool claimed
    )
    {
        amount = FreeEggsUtils.GetLeastAmount(socialRewardData, rewardManager);
        (elementLabel.Text, elementLabel.Colour) = (new LocalizableString(socialRewardData.labelLocId), colour);
        (elementImage.Picture, elementImage.Enabled) = (icon, icon is not null);
        (elementClaimedMark.IsActiveSelf, elementButton.Object.IsActiveSelf) = (claimed, !claimed);
        elementButtonLabel.Text = GetRewardAmount();
        elementButton.onClick += () => onElementButtonPressed?.Invoke(socialRewardData);
    }

    public string GetRewardAmount() => amount.Length > 0 ? "+" + amount : "";
}

[Authored]
public sealed class FreeEggsDialogElementSectionData : ViewDataTemplate;
