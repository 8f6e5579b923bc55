using System.Collections;
using System.Globalization;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The sticker that pops up over a scheme when a card has changed its bonus.</summary>
public sealed class SchemeModifierEffectView : ViewTemplate
{
    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Label multiplierLabel = null!;

    [Authored]
    private Animator anim = null!;

    /// <summary>For the card that has opened a scheme and multiplies nothing yet.</summary>
    [Authored]
    private LocalizableString newSchemeLocId = null!;

    public event Action? onComplete;

    public void Init(VantorCurrency card, ModifierData modifierData, ScreenServices services)
    {
        Transform.LocalPosition = Vector3.Zero;
        modifierCategoryIcon.Picture = services.viewDataManager.OfBonus(modifierData.modifierCategory).breakpointPresentationIcon;
        multiplierLabel.Text = modifierData.IsNeutralAt(card.currentLevel)
            ? newSchemeLocId
            : GetMultiplierText(modifierData, card.currentLevel);
        lifetime.Run(WaitUntilDone());
    }

    public static string GetMultiplierText(ModifierData modifier, int level) =>
        (modifier.modifierType is ModifierType.Additive ? "+" : "x")
        + modifier.GetAmount(level).ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>A hidden effect doesn't move, so it counts as done.</summary>
    private IEnumerator WaitUntilDone()
    {
        do yield return null;
        while (Object.IsActive && anim.State != "Done");

        onComplete?.Invoke();
    }
}
