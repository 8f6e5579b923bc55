namespace Vantor;

/// <summary>
/// Escape closes the top dialog, else leads back to the schemes, and asks there whether to quit. Enter and Space give a dialog its
/// answer.
/// </summary>
public sealed partial class ScreenController
{
    /// <summary>Screens that decide for themselves where the back key leads.</summary>
    private readonly Dictionary<ScreenId, Action> backKeyHandlers = [];
    private readonly List<Func<bool>> backKeyBlockers = [];

    /// <summary>Whether something hides the whole game. The back key must not answer a dialog that the player can't see.</summary>
    public Func<bool> isCovered { get; set; } = () => false;

    private DialogManager Dialogs => (DialogManager)services.dialogManager;

    /// <summary>In a crate's opening and at the fire, a click anywhere shows what comes next, and so do the keys.</summary>
    private bool LeadsOnAtClick => currentScreen is ScreenId.Gacha or ScreenId.DumpsterFire;

    public void ShowQuitDialog() => services.OpenDialog<QuitDialog>(dialog => dialog.Init(services));

    /// <summary>While the condition is true the back key reaches dialogs only, for instance before a crate's opening.</summary>
    /// <param name="until">Null means as long as the content.</param>
    public void BlockBackKeyWhile(Func<bool> condition, Lifetime? until = null)
    {
        backKeyBlockers.Add(condition);
        (until ?? contentLifetime).OnEnd(() => backKeyBlockers.Remove(condition));
    }

    private void HandleBackKeyOn(ScreenId screenId, Action leave, Lifetime until)
    {
        backKeyHandlers[screenId] = leave;
        until.OnEnd(() => backKeyHandlers.Remove(screenId));
    }

    private void PollBackKey()
    {
        // An error dialog listens to the key itself.
        if (inPlotpoint || shownError is not null || !isContentShown || isCovered())
            return;

        var hasTooltip = services.tooltipManager.isTooltipActive;
        HideTooltips();
        if (Dialogs.frontDialog is { } dialog)
        {
            if (!Dialogs.IsClosing(dialog)) // it has had its answer
                dialog.HandleBackButtonPressed();
        }
        else if (!hasTooltip && !backKeyBlockers.Exists(blocks => blocks()))
        {
            LeaveScreen();
        }
    }

    private void GoOn()
    {
        if (Dialogs.frontDialog is { } dialog)
            PressOnlyAnswer(dialog);
        else if (LeadsOnAtClick)
            PollBackKey();
    }

    /// <summary>Where there is a choice, or something to pay, the player has to point at it.</summary>
    private static void PressOnlyAnswer(IDialog dialog)
    {
        var answers = dialog.gameObject.GetBelow<TzoButton>().Where(button => button.isAnswer || button.spends);
        if (answers.ToArray() is [{ spends: false, isEnabled: true, isInReach: true } only])
            only.InvokeClick();
    }

    private void LeaveScreen()
    {
        if (backKeyHandlers.TryGetValue(currentScreen, out var leave))
            leave();
        else if (currentScreen == ScreenId.Scheme)
            ShowQuitDialog();
        else if (currentScreen != ScreenId.Loading)
            ShowScreen(ScreenId.Scheme);
    }
}
