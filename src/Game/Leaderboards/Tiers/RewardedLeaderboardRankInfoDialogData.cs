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
    public Colour subheaderTitlePanelColor = Colour.White;
    public Colour subheaderBodyPanelColor = Colour.White;
}
