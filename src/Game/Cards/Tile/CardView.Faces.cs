/*
 * Switches the tile between its four containers and fills the chosen one with pictures, texts and
 * tags. The initialisers in the other part of CardView pick the face. The owned and locked faces
 * that take a VantorCurrency read the services and cardViewData fields, so Keep must have run
 * before them. A locked tile that is unlocked goes through ShowOwnedFace later, which swaps the
 * containers in place.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The four faces of the tile: owned, locked, placeholder and currency.</summary>
public sealed partial class CardView
{
    [Authored]
    private string legendaryRarityId = null!;

    [Authored]
    private SceneObject unlockedContainer = null!;

    [Authored]
    private SceneObject legendaryPanel = null!;

    [Authored]
    private Sprite panelBG = null!;

    [Authored]
    private Sprite entityPanel = null!;

    [Authored]
    private Sprite entitySprite = null!;

    [Authored]
    private Sprite namePanel = null!;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private float largeNameFont;

    [Authored]
    private float largeNameWidth;

    [Authored]
    private CardTags tags = null!;

    [Authored]
    private SceneObject lockedContainer = null!;

    [Authored]
    private SceneObject lockedComingSoonContainer = null!;

    [Authored]
    private Sprite lockedEntitySprite = null!;

    [Authored]
    private Sprite lockedSchemeIcon = null!;

    [Authored]
    private Label lockedLabel = null!;

    [Authored]
    private CardTags lockedTags = null!;

    [Authored]
    private SceneObject currencyRewardContainer = null!;

    [Authored]
    private Sprite currencyRewardPanelBG = null!;

    [Authored]
    private Sprite currencyRewardEntity = null!;

    [Authored]
    private Label currencyRewardAmountLabel = null!;

    /// <summary>For a tile that is drawn small: it leaves out what nobody could read, and its name is larger.</summary>
    public void ShowNameOnly()
    {
        // Call this after ShowOwnedFace, as InitAsHighlightedGachaContent does: CardTags.Show
        // activates the tags' object again and would undo this line.
        tags.Object.IsActiveSelf = false;
        upgradeProgressMarker.IsActiveSelf = false;
        nameLabel.FontSize = largeNameFont;
        nameLabel.Transform.Size = nameLabel.Transform.Size with { X = largeNameWidth };
    }

    private void ShowFace(SceneObject shown)
    {
        // Sets all four containers on each call, so the previous face goes off without anyone
        // having to remember which it was.
        foreach (var face in new[] { unlockedContainer, lockedContainer, lockedComingSoonContainer, currencyRewardContainer })
            face.IsActiveSelf = face == shown;
    }

    /// <summary>
    /// Adds the tags to the shared owned face. InitAsSimpleCardReward calls the other overload
    /// directly, since it has no VantorCurrency to take a kind from.
    /// </summary>
    private void ShowOwnedFace(VantorCurrency card)
    {
        var rarity = services.viewDataManager.OfRarity(card);
        ShowOwnedFace(cardViewData!, services.GetAssociatedSchemeViewData(card), rarity);
        tags.Show(cardViewParameters, rarity, card.currencyType);
    }

    /// <summary>
    /// Works from view data alone and reads neither currency nor services. With a null scheme the
    /// icon loses its picture and is disabled.
    /// </summary>
    private void ShowOwnedFace(CardViewData card, CardViewData? scheme, RarityViewData rarity)
    {
        ShowFace(unlockedContainer);
        legendaryPanel.IsActiveSelf = rarity.id == legendaryRarityId;
        // Reads back the state set one line above, so the legendary panel and the plain background
        // are never both on. The background still gets its picture when it is disabled.
        panelBG.Enabled = !legendaryPanel.IsActiveSelf;
        panelBG.Picture = rarity.panelBGSprite;
        entityPanel.Picture = rarity.smallEntityPanelSprite;
        entitySprite.Picture = card.spriteLarge;
        namePanel.Colour = rarity.rarityTextUIColor;
        nameLabel.Text = card.localizedShortName;
        (schemeIcon.Picture, schemeIcon.Enabled) = (scheme?.spriteSmall, scheme is not null);
    }

    /// <summary>
    /// Unlike the owned face it sets no rarity panels; the rarity shows through the tags' text and
    /// position, while their colours are the locked ones.
    /// </summary>
    private void ShowLockedFace(VantorCurrency card)
    {
        var scheme = services.GetAssociatedSchemeViewData(card);
        ShowFace(lockedContainer);
        lockedTags.ShowLocked(cardViewParameters, services.viewDataManager.OfRarity(card), card.currencyType);
        lockedEntitySprite.Picture = cardViewData!.spriteLarge;
        lockedLabel.Text = cardViewData.localizedShortName;
        (lockedSchemeIcon.Picture, lockedSchemeIcon.Enabled) = (scheme?.spriteSmall, scheme is not null);
    }

    /// <summary>
    /// Needs no Keep beforehand, because everything comes from the argument. The amount label is
    /// left alone; InitForFtueNewCurrrency writes it afterwards.
    /// </summary>
    private void ShowCurrencyFace(CurrencyViewData currencyViewData)
    {
        ShowFace(currencyRewardContainer);
        currencyRewardPanelBG.Picture = currencyViewData.panelBGSprite;
        currencyRewardEntity.Picture = currencyViewData.sprite;
    }
}
