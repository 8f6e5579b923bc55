using Tessaro.Engine;

namespace Vantor;

/// <summary>The right column: what the card does for every scheme, and for its favourite one.</summary>
public sealed partial class CardDetailsDialog
{
    [Authored]
    private SceneObject globalModifierPerksContainer = null!;

    [Authored]
    private SceneObject noPerksContainer = null!;

    [Authored]
    private SceneObject gangPerksBasicContainer = null!;

    [Authored]
    private SceneObject gangPerksProgressionContainer = null!;

    [Authored]
    private Label cardPerksHeader = null!;

    [Authored]
    private Label gangPowerTypeLabel = null!;

    [Authored]
    private ValueStep basicMultipliers = null!;

    [Authored]
    private ValueStep progressionMultipliers = null!;

    [Authored]
    private PowerProgressView basicPower = null!;

    [Authored]
    private PowerProgressView progressionPower = null!;

    [Authored]
    private TzoButton moreInfoButton = null!;

    [Authored]
    private Transform rightColumnContainer = null!;

    /// <summary>For a card without a favourite scheme.</summary>
    [Authored]
    private Label storyLabel = null!;

    public void HandleMoreInfoPress() => CardFlows.ExplainPower(services, card);

    public void DiableInfoButton() => moreInfoButton.Disable();

    private void InitPerks()
    {
        cardPerksHeader.Colour = services.viewDataManager.OfRarity(card).rarityTextUIColor;
        moreInfoButton.onClick += HandleMoreInfoPress;

        var subBonuses = card.modifierData.modifierDatas.Where(modifier => !modifier.affectAll).ToList();
        storyLabel.Object.IsActiveSelf = subBonuses.Count == 0;
        if (subBonuses.Count == 0)
        {
            storyLabel.Text = services.viewDataManager.OfCard(card.upgradeableId).localizedStory;
            return;
        }

        var list = lifetime.AddView<CardDetailsBonusListView>(services, rightColumnContainer);
        list.Init(card, subBonuses, services);
        layerables.Add(list.layerableElements);
        layerables.Add(list.layerableText);
    }

    private void UpdateGlobalMultiplierPerk()
    {
        var perk = card.modifierData.modifierDatas.FirstOrDefault();
        globalModifierPerksContainer.IsActiveSelf = perk is { affectAll: true };
        noPerksContainer.IsActiveSelf = !globalModifierPerksContainer.IsActiveSelf;
        if (perk is not { affectAll: true, modifierCategory: var category })
            return;

        var power = services.GetPowerInfo(category);
        gangPowerTypeLabel.Text = services.shared.GetLocalizedPowerLoc(category);
        (gangPerksBasicContainer.IsActiveSelf, gangPerksProgressionContainer.IsActiveSelf) = (power is null, power is not null);
        var (multipliers, sign) = power is null ? (basicMultipliers, basicPower) : (progressionMultipliers, progressionPower);
        multipliers.Show(perk, card, services.shared);
        sign.Init(category, power ?? new PowerInfo { level = card.shownLevel }, services);
    }
}
