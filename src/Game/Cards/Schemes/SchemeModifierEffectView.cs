using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows over a scheme the bonus that a card now gives it.</summary>
public sealed class SchemeModifierEffectView : SchemeStickerView
{
    /// <summary>For the card that has opened a scheme and multiplies nothing yet.</summary>
    [Authored]
    private LocalizableString newSchemeLocId = null!;

    public void Init(VantorCurrency card, ModifierData modifierData, ViewDataManager viewDataManager)
    {
        var text = modifierData.IsNeutralAt(card.currentLevel)
            ? newSchemeLocId
            : modifierData.modifierType.Write(Math.Round(modifierData.GetAmount(card.currentLevel), 2));
        Show(modifierData, text, viewDataManager);
    }
}

[Authored]
public sealed class SchemeModifierEffectViewData : ViewDataTemplate;
