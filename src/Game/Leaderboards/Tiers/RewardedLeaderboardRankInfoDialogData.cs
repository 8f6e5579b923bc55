using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardRankInfoDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString leaderboardRanksTitleHeaderText = null!;
    public LocalizableString headerA = null!;
    public LocalizableString headerB = null!;
    public LocalizableString descriptionA = null!;
    public LocalizableString descriptionB = null!;
    public Colour titleColor = Colour.White;
    public Colour subheadingColor = Colour.White;
    public Colour subtextColor = Colour.White;
    public Colour rookieBarTabColor = new(0.5f, 0.5f, 0.5f, 1);
    public Colour rookieBarColor = new(0.5f, 0.5f, 0.5f, 1);
    public Colour bronzeBarTabColor = Colour.White;
    public Colour bronzeBarColor = Colour.White;
    public Colour silverBarTabColor = Colour.White;
    public Colour silverBarColor = Colour.White;
    public Colour goldBarTabColor = Colour.White;
    public Colour goldBarColor = Colour.White;
    public Colour platinumBarTabColor = Colour.White;
    public Colour platinumBarColor = Colour.White;
    public Colour subheaderTitlePanelColor = Colour.White;
    public Colour subheaderBodyPanelColor = Colour.White;

    /// <summary>The highest tier first.</summary>
    public (Colour Tab, Colour Body)[] BarColors =>
        [
            (platinumBarTabColor, platinumBarColor),
            (goldBarTabColor, goldBarColor),
            (silverBarTabColor, silverBarColor),
            (bronzeBarTabColor, bronzeBarColor),
            (rookieBarTabColor, rookieBarColor),
        ];
}
