using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of four buttons for a compact settings dialog: music, sound, and two that the dialog names. No dialog has it yet.</summary>
public sealed class SettingsQuadrupleButtonDialog : GenericDialogSectionBase
{
    [Authored]
    private TzoButton musicButton = null!;

    [Authored]
    private TzoButton sfxButton = null!;

    [Authored]
    private TzoButton midRightButton = null!;

    [Authored]
    private TzoButton rightButton = null!;

    [Authored]
    private Label midRightLabel = null!;

    [Authored]
    private Label rightLabel = null!;

    public event Action? onMusicPress;

    public event Action? onSFXPress;

    public event Action? onPressMidRight;

    public event Action? onPressRight;

    /// <summary>The first two buttons show icons, so their names are only kept.</summary>
    public string labelMusic { get; private set; } = "";

    public string labelSFX { get; private set; } = "";

    public void Init(string labelMusic, string labelSFX, string labelMidRight, string labelRight)
    {
        (this.labelMusic, this.labelSFX) = (labelMusic, labelSFX);
        (midRightLabel.Text, rightLabel.Text) = (labelMidRight, labelRight);
        musicButton.onClick += () => onMusicPress?.Invoke();
        sfxButton.onClick += () => onSFXPress?.Invoke();
        midRightButton.onClick += () => onPressMidRight?.Invoke();
        rightButton.onClick += () => onPressRight?.Invoke();
    }

    public override void Cleanup() => onMusicPress = onSFXPress = onPressMidRight = onPressRight = null;
}

[Authored]
public sealed class SettingsQuadrupleButtonDialogData : ViewDataTemplate;
