using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Lists the game's pages, each with the eggs that a first visit pays.</summary>
public sealed class FreeEggsDialog : GenericDialog
{
    /// <summary>In the order of <see cref="FreeEggsUtils.Networks"/>.</summary>
    [Authored]
    private Picture[] socialNetworkIcons = [];

    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);
        var data = services.viewDataManager.Get<FreeEggsDialogData>();
        AddTitle(data.titleLabelLoc, hasCloseButton: true, data.titleColour);
        AddSpacer(252); // for the picture
        foreach (var page in services.dataManager.GetAllData<SocialRewardData>())
        {
            var row = AddSection<FreeEggsDialogElementSection>();
            var isClaimed = services.userData.GetSocialRewardClaimed(page.id);
            row.Init(page, services.rewardManager, SpriteForImageName(page.image), Colour.White, isClaimed);
            row.onElementButtonPressed += SocialRewardRequested;
        }

        AddSpacer(16);
        FinalizeSections();
    }

    public void SocialRewardRequested(SocialRewardData socialRewardData)
    {
        FreeEggsUtils.Follow(socialRewardData, services.userData);
        HandleClosePress();
    }

    public Picture? SpriteForImageName(string image) => socialNetworkIcons.ElementAtOrDefault(FreeEggsUtils.IndexOf(image));
}

[Authored]
public sealed class FreeEggsDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLabelLoc = null!;
    public Colour titleColour = Colour.White;
}

/// <summary>One page in the <see cref="FreeEggsDialog"/>: a button with its reward, or a tick once that is claimed.</summary>
public sealed class FreeEggsDialogElementSection : GenericDialogSectionBase
{
    [Authored]
    private Label elementLabel = null!;

    [Authored]
    private SceneObject elementIcon = null!;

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
        (elementImage.Picture, elementIcon.IsActiveSelf) = (icon, icon is not null);
        (elementClaimedMark.IsActiveSelf, elementButton.Object.IsActiveSelf) = (claimed, !claimed);
        elementButtonLabel.Text = GetRewardAmount();
        elementButton.onClick += () => onElementButtonPressed?.Invoke(socialRewardData);
    }

    public string GetRewardAmount() => amount.Length > 0 ? "+" + amount : "";
}

[Authored]
public sealed class FreeEggsDialogElementSectionData : ViewDataTemplate;
