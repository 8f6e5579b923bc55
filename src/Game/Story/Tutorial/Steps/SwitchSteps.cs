using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueAdvancePlotpointAction : FtueInstantActionBase
{
    protected override void Do() => plotpoint.NextFrame();
}

[Authored]
public sealed class FtueEnableAutomationAction : FtueInstantActionBase
{
    protected override void Do() => screens.SetAutomationEnabled(true);
}

[Authored]
public sealed class FtueEnableTimerGachaAction : FtueInstantActionBase
{
    protected override void Do() => screens.SetTimerGachaState(true);
}

/// <summary>Always fails: only the server can give something away.</summary>
[Authored]
public sealed class FtueGiveCurrencyAction : FtueInstantActionBase
{
    [Authored]
    public string currencyId { get; private set; } = "";

    [Authored]
    public double amount { get; private set; }

    protected override void Do() =>
        throw new NotImplementedException("This action needs to be implemented in a way that doesn't allow cheating.");
}

[Authored]
public sealed class FtueHideArrowsAction : FtueInstantActionBase
{
    protected override void Do()
    {
        foreach (var arrow in Views<FtueArrowView>())
            services.viewManager.Remove(arrow);
    }
}

[Authored]
public sealed class FtueOpenScreenAction : FtueInstantActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override void Do() => screens.ShowScreen(screenId);
}

/// <summary>Does nothing, because reminders need no permission on a desktop.</summary>
[Authored]
public sealed class FtuePromptNotificationsPermissionsAction : FtueInstantActionBase
{
    protected override void Do() { }
}

[Authored]
public sealed class FtueSetMAXModeAction : FtueInstantActionBase
{
    [Authored]
    private bool setToMAX;

    protected override void Do() =>
        Find<NavBarView>("FtueSetMAXModeAction could not find an active NavBarView.").SetMaxButtonState(setToMAX);
}

[Authored]
public sealed class FtueSetTimerGachaAction : FtueInstantActionBase
{
    [Authored]
    private string overrideTimerGachaId = "";

    protected override void Do() =>
        screens.FtueOverrideTimerGacha(
            overrideTimerGachaId.Length > 0
                ? overrideTimerGachaId
                : throw new InvalidOperationException("FtueSetTimerGachaAction does not have a valid override Id.")
        );
}

[Authored]
public sealed class FtueToggleDarkenLayerAction : FtueInstantActionBase
{
    [Authored]
    private bool visible;

    protected override void Do() => plotpoint.darkenLayer?.IsActiveSelf = visible;
}

[Authored]
public sealed class FtueTogglePlotpointVisibilityAction : FtueInstantActionBase
{
    [Authored]
    private bool visible;

    protected override void Do() => plotpoint.ToggleVisibility(visible);
}

/// <summary>Puts back what earlier steps have lifted, and takes their arrows, holes and hints away.</summary>
[Authored]
public sealed class FtueUndoAction : FtueInstantActionBase, IFtueIndexReference
{
    [Authored]
    private int[] undoActionIndexes = [];

    protected override void Do()
    {
        sequence.DestroyPersistentInputBlocker();
        sequence.UndoActions(undoActionIndexes);
    }
}

/// <summary>A step that names others by their places in the sequence.</summary>
public interface IFtueIndexReference;
