using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows the player's account code, and takes that of another game.</summary>
public sealed class AccountCodeSheet : StandInSheet
{
    private const float CopiedSeconds = 1.5f;

    [Authored]
    private Label[] codeGroups = [];

    [Authored]
    private TzoButton copyButton = null!;

    [Authored]
    private Label copyLabel = null!;

    [Authored]
    private LocalizableString copiedText = null!;

    [Authored]
    private InputField otherCode = null!;

    [Authored]
    private SceneObject hint = null!;

    [Authored]
    private SceneObject mistake = null!;

    public void Init(ScreenServices services, string ownCode, Action<string?> onAnswer)
    {
        Init(services, () => onAnswer(null));
        foreach (var (label, group) in codeGroups.Zip(ownCode.Chunk(ownCode.Length / codeGroups.Length)))
            label.Text = new string(group);

        var copyText = copyLabel.Text;
        copyButton.onClick += Copy;
        otherCode.Changed += _ => ShowMistake(false);
        signInButton.onClick += SignIn;

        void Copy()
        {
            Stage.Get<Device>().Clipboard = ownCode;
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            copyLabel.Text = copiedText;
            lifetime.After(CopiedSeconds, () => copyLabel.Text = copyText);
        }

        void SignIn()
        {
            if ((string.IsNullOrWhiteSpace(otherCode.Text) ? ownCode : LocalGameService.ReadCode(otherCode.Text)) is { } code)
            {
                Confirm(() => onAnswer(code));
                return;
            }

            services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
            ShowMistake(true);
        }
    }

    private void ShowMistake(bool isShown) => (hint.IsActiveSelf, mistake.IsActiveSelf) = (!isShown, isShown);
}
