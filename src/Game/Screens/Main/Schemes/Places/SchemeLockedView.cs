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
        requirementsButton.Object.IsActiveSelf = services.schemeDialogs is not null;
        requirementsButton.onClick += HandleRequirementsButtonPress;
    }

    public override void Cleanup() => requirementsButton.onClick -= HandleRequirementsButtonPress;

    private void HandleRequirementsButtonPress()
    {
        services.schemeDialogs?.ShowRequirements(business, null);
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
    }
}
