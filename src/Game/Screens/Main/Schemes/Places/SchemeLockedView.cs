using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme whose card the player doesn't have yet.</summary>
public sealed class SchemeLockedView : SchemeStateView
{
    [Authored]
    private Label schemeName = null!;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private TzoButton requirementsButton = null!;

    public void Init(VantorScheme business, SchemeViewData schemeViewData, ScreenServices services)
    {
        Keep(business, schemeViewData, services);
        schemeName.Text = schemeViewData.localizedName;
        schemeIcon.Picture = schemeViewData.schemeIcon;
        SetUnlockRequirements();
        requirementsButton.onClick += HandleRequirementsButtonPress;
    }

    /// <summary>Looks up the pictures of the scheme's card ahead, so that the dialog opens without delay.</summary>
    public void SetUnlockRequirements()
    {
        if (business.GetSchemeUnlockRequirement() is not { Length: > 0 } cardId)
            return;

        services.viewDataManager.OfCard(cardId);
        services.viewDataManager.OfRarity(services.currencyManager.GetVantorCurrency(cardId));
    }

    private void HandleRequirementsButtonPress() => SchemeRequirementsDialog.Show(business, services);
}
