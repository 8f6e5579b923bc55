using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows over a scheme what a card gives it, and after an upgrade what it gave before.</summary>
public sealed class SchemeModifierEffectView : SchemeStickerView
{
    /// <summary>For the card that has opened a scheme and multiplies nothing yet.</summary>
    [Authored]
    private LocalizableString newSchemeLocId = null!;

    public void Init(VantorCurrency card, ModifierData modifierData, ViewDataManager viewDataManager)
    {
        var (level, now) = (card.currentLevel, At(card.currentLevel));
        var text =
            modifierData.IsNeutralAt(level) ? newSchemeLocId
            : level > 0 ? $"<size=65%>{At(level - 1)} →</size><br>{now}"
            : now;
        Show(modifierData, text, viewDataManager);

        string At(int someLevel) => modifierData.modifierType.Write(Math.Round(modifierData.GetAmount(someLevel), 2));
    }
}

[Authored]
public sealed class SchemeModifierEffectViewData : ViewDataTemplate;
