using Tessaro.Engine;

namespace Vantor;

/// <summary>The hopping arrow on a card that can be upgraded.</summary>
public sealed class UpgradeAttractView : ViewTemplate, IHideable
{
    [Authored]
    private SceneObject marker = null!;

    [Authored]
    private Animator anim = null!;

    [Authored]
    private Label levelLabel = null!;

    public bool isHidden => !marker.IsActiveSelf;

    public ILayerable layerableOverlayElements => layerableElements;

    public ILayerable layerableOverlayText => layerableText;

    public void UpdateLabel(double level) => levelLabel.Text = $"{level}";

    public void Show() => marker.IsActiveSelf = true;

    public void Hide() => marker.IsActiveSelf = false;

    /// <summary>Shows the arrow with the card's level if it can be upgraded, and hides it otherwise.</summary>
    public void ShowFor(VantorCurrency card)
    {
        UpdateLabel(card.shownLevel);
        marker.IsActiveSelf = card.CanUpgrade();
    }

    public void ShowAnimation(bool state) => anim.SetBool("Still", !state);

    /// <summary>Swells once with the new level.</summary>
    public void PlayEffect(double level)
    {
        UpdateLabel(level);
        Show();
        anim.SetTrigger("Upgrade");
    }
}

[Authored]
public sealed class UpgradeAttractViewData : ViewDataTemplate;
