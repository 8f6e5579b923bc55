using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme whose card the player doesn't have yet.</summary>
public sealed class SchemeLockedView : SchemeStateView
{
    [Authored] private Label _schemeName = null!;
    [Authored] private Sprite _schemeIcon = null!;
    [Authored] private TzoButton _requirementsButton = null!;

    public void Init(VantorScheme business, SchemeViewData schemeViewData, ScreenServices services)
    {
        Keep(business, schemeViewData, services);
        _schemeName.Text = schemeViewData.localizedName;
        _schemeIcon.Picture = schemeViewData.schemeIcon;
        _requirementsButton.Object.IsActiveSelf = services.schemeDialogs is not null;
        _requirementsButton.onClick += HandleRequirementsButtonPress;
    }

    public override void Cleanup() => _requirementsButton.onClick -= HandleRequirementsButtonPress;

    private void HandleRequirementsButtonPress()
    {
        services.schemeDialogs?.ShowRequirements(business, null);
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
    }
}
