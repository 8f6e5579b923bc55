using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A sticker that pops up over a scheme to show its new bonus.</summary>
public abstract class SchemeStickerView : ViewTemplate
{
    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Label multiplierLabel = null!;

    [Authored]
    private Animator anim = null!;

    public event Action? onComplete;

    protected void Show(ModifierData modifier, string text, ViewDataManager viewDataManager)
    {
        Transform.LocalPosition = Vector3.Zero;
        modifierCategoryIcon.Picture = viewDataManager.OfBonus(modifier.modifierCategory).breakpointPresentationIcon;
        multiplierLabel.Text = text;
        lifetime.Run(WaitUntilDone());
    }

    /// <summary>A hidden sticker doesn't move, so it counts as done.</summary>
    private IEnumerator WaitUntilDone()
    {
        do yield return null;
        while (Object.IsActive && anim.State != "Done");

        onComplete?.Invoke();
    }
}
