using Tessaro.Engine;

namespace Vantor;

/// <summary>The plank above the cards that belong to one scheme.</summary>
public sealed class CardSchemeGroupHeaderView : HideableView
{
    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Label schemeNameLabel = null!;

    [Authored]
    private Label cardCountLabel = null!;

    public string schemeId { get; private set; } = "";

    public void Init(string schemeId, ScreenServices services)
    {
        this.schemeId = schemeId;
        var scheme = services.viewDataManager.OfCard(
            services.dataManager.GetData<IBusinessData>(schemeId).associatedUpgradeableCurrencyIds[0]
        );
        (schemeIcon.Picture, schemeNameLabel.Text) = (scheme.spriteSmall, scheme.localizedName);
    }

    public void UpdateCardCount(int unlocked, int total) => cardCountLabel.Text = $"{unlocked}/{total}";
}

[Authored]
public sealed class CardSchemeGroupHeaderViewData : ViewDataTemplate;
