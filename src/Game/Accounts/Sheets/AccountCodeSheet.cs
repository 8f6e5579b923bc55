/*
 * Lets the player copy their own account code or enter another, and answers through onAnswer with
 * a code, or with null on cancel. Init spreads the own code over the labels and wires the buttons.
 * A press of the sign-in button reaches SignIn, which confirms the own code at once, refuses text
 * that is no code, and has the server check any other through Check. Confirm closes the sheet with
 * the answer, while Refuse keeps it open and shows the mistake in place of the hint.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows the player's account code, and takes that of another game.</summary>
public sealed class AccountCodeSheet : StandInSheet
{
    private static readonly LocalizableString Copied = new("Pass.copied");
    private static readonly LocalizableString Malformed = new("Pass.mistake");
    private static readonly LocalizableString Unknown = new("Pass.unknown");
    private static readonly LocalizableString Unchecked = new("Pass.unchecked");

    private const float CopiedSeconds = 1.5f;

    [Authored]
    private Label[] codeGroups = [];

    [Authored]
    private TzoButton copyButton = null!;

    [Authored]
    private Label copyLabel = null!;

    [Authored]
    private InputField otherCode = null!;

    [Authored]
    private SceneObject hint = null!;

    [Authored]
    private Label mistake = null!;

    public void Init(ScreenServices services, string ownCode, Action<string?> onAnswer)
    {
        Init(services, () => onAnswer(null));
        // Cuts the code into equal groups, one for each label: 12 characters over 3 labels give 3
        // groups of 4. The code needs at least as many characters as there are labels, since Chunk
        // throws on a size of 0.
        foreach (var (label, group) in codeGroups.Zip(ownCode.Chunk(ownCode.Length / codeGroups.Length)))
            label.Text = new string(group);

        // Read once, before any press. If Copy read it, a second press within CopiedSeconds would
        // take the "copied" text for the button's own and leave it there.
        var copyText = copyLabel.Text;
        copyButton.onClick += () => Copy(ownCode, copyText);
        // Any edit takes the mistake away, since it was about the earlier text.
        otherCode.Changed += _ => ShowHint(true);
        signInButton.onClick += () => SignIn(ownCode, onAnswer);
        SignInByEnter(otherCode);
    }

    private void Copy(string code, string buttonText)
    {
        Stage.Get<Device>().Clipboard = code;
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        copyLabel.Text = Copied;
        lifetime.After(CopiedSeconds, () => copyLabel.Text = buttonText);
    }

    private void SignIn(string ownCode, Action<string?> onAnswer)
    {
        // An empty field stands for the player's own code, which needs no check by the server.
        // Null means that the text can't be read as a code.
        var code = string.IsNullOrWhiteSpace(otherCode.Text) ? ownCode : LocalGameService.ReadCode(otherCode.Text);
        if (code is null)
            Refuse(Malformed);
        else if (code == ownCode)
            Confirm(() => onAnswer(code));
        else
            Check(code, onKnown: () => Confirm(() => onAnswer(code)));
    }

    /// <summary>The server links any code, so a mistyped one would silently take the place of the player's own.</summary>
    private void Check(string code, Action onKnown)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK); // the answer may take a while
        // Also holds back the Enter key, since SignInByEnter clicks only an enabled button. End
        // enables it again.
        signInButton.Disable();
        lifetime.Call(
            services.backendManager,
            LocalGameService.IsKnownCall,
            new() { ["code"] = code },
            reply => End(reply.TryGetBool(out var isKnown, "isKnown") && isKnown ? null : Unknown),
            (_, _) => End(Unchecked)
        );

        void End(LocalizableString? problem)
        {
            if (isTransitioning)
                return; // the sheet is closing

            // Comes before the comparison below, so that the button works again even if the answer
            // is dropped.
            signInButton.SetEnabled(true);
            if (LocalGameService.ReadCode(otherCode.Text) != code)
                return; // the player has gone on typing, and the answer is about another code

            if (problem is null)
                onKnown();
            else
                Refuse(problem);
        }
    }

    private void Refuse(string reason)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
        mistake.Text = reason;
        ShowHint(false);
    }

    /// <summary>
    /// Shows one of the two and hides the other, so hint and mistake are never seen together.
    /// </summary>
    private void ShowHint(bool isShown) => (hint.IsActiveSelf, mistake.Object.IsActiveSelf) = (isShown, !isShown);
}

[Authored]
public sealed class AccountCodeSheetData : ViewDataTemplate, IDialogViewData;
