/*
 * Draws a small card from three pictures, given directly or looked up from a VantorCurrency, and
 * switches its button and grey tint. The Init that takes a card resolves the pictures through the
 * view data manager and hands them to the other Init. The button is optional, so each method that
 * touches it also works on a card without one.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A card so small that only its picture and its rarity fit.</summary>
public sealed class MiniCardView : ViewTemplate
{
    [Authored]
    private TzoButton? button;

    [Authored]
    private Sprite cardBackground = null!;

    [Authored]
    private Sprite entityBacking = null!;

    [Authored]
    private Sprite entitySprite = null!;

    public void Init(Picture? characterSprite, Picture? panelBGSprite, Picture? maskPanelSprite) =>
        (entitySprite.Picture, cardBackground.Picture, entityBacking.Picture) = (characterSprite, panelBGSprite, maskPanelSprite);

    /// <summary>
    /// Takes the pictures once and follows no events, so call it again to show another card.
    /// </summary>
    public void Init(VantorCurrency card, ScreenServices services)
    {
        var rarity = services.viewDataManager.OfRarity(card);
        Init(
            services.viewDataManager.OfCard(card.upgradeableId).spriteSmall,
            rarity.miniCardPanelBGSprite,
            rarity.smallEntityPanelSprite
        );
    }

    public void Enable()
    {
        button?.Enable();
        SetGrey(0);
    }

    /// <summary>
    /// Greys the card even when it has no button; Enable sets the grey back to 0.
    /// </summary>
    public void Disable()
    {
        button?.Disable();
        SetGrey(1);
    }

    /// <summary>It can't be clicked, and looks as before.</summary>
    public void DisableInput()
    {
        if (button is not null)
            button.Enabled = false;
    }

    public void ShiftAbove(ILayerable other) => _layerableElements.ShiftOrdersAbove(other);

    private void SetGrey(float amount) => cardBackground.Grey = entityBacking.Grey = entitySprite.Grey = amount;
}

[Authored]
public sealed class MiniCardViewData : ViewDataTemplate;
