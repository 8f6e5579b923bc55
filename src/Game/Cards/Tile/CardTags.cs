/*
 * Fills a rarity tag and a kind tag from CardTagParameters. Show sets the text, colours and x
 * position of both, and ShowLocked runs Show and then replaces the colours. CardView uses one
 * instance for its owned face and another for its locked face.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The two tags that name a card's rarity and its kind, on the tile and in the details.</summary>
public sealed class CardTags : Component
{
    [Authored]
    private Transform rarityContainer = null!;

    [Authored]
    private Sprite rarityBacking = null!;

    [Authored]
    private Label rarityLabel = null!;

    [Authored]
    private Transform typeContainer = null!;

    [Authored]
    private Sprite typeBacking = null!;

    [Authored]
    private Label typeLabel = null!;

    public void Show(CardTagParameters parameters, RarityViewData rarity, VantorCurrencyType type)
    {
        // Turns the tags back on if CardView.ShowNameOnly has hidden them.
        Object.IsActiveSelf = true;
        rarityLabel.Text = rarity.rarityNameLocId;
        rarityLabel.Colour = parameters.GetRarityLabelColorForRarityId(rarity.id);
        rarityBacking.Colour = parameters.GetRarityLabelBackgroundColorForRarityId(rarity.id);
        // The current position is passed in so that Y and Z survive; as X is replaced and not
        // added to, repeated calls don't move the tag further.
        rarityContainer.LocalPosition = parameters.GetRarityLabelXPositionForRarityId(rarity.id, rarityContainer.LocalPosition);
        typeLabel.Text = parameters.GetCardTypeParameterForCurrencyType(type).cardTypeLocId;
        typeLabel.Colour = parameters.GetTypeLabelColorForCurrencyType(type);
        typeBacking.Colour = parameters.GetTypeLabelBackgroundColorForCurrencyType(type);
        typeContainer.LocalPosition = parameters.GetTypeLabelXPositionForRarityId(rarity.id, typeContainer.LocalPosition);
    }

    public void ShowLocked(CardViewParameters parameters, RarityViewData rarity, VantorCurrencyType type)
    {
        // Has to come first: it writes the rarity's and the kind's normal colours, which would
        // otherwise overwrite the locked ones set below.
        Show(parameters, rarity, type);
        (rarityLabel.Colour, rarityBacking.Colour) = (
            parameters.rarityLabelLockedColor,
            parameters.rarityLabelBackgroundLockedColor
        );
        (typeLabel.Colour, typeBacking.Colour) = (parameters.typeLabelLockedColor, parameters.typeLabelBackgroundLockedColor);
    }
}
