using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Nobody pays by accident. A click costs something only on a button that is marked as one that spends. In no window, such a button
/// comes up where the player may be clicking on: under the mouse, or on the tabs if the window opened by itself. Only a lesson may
/// point at one.
/// </summary>
internal sealed class PriceCheck(Faults faults)
{
    /// <summary>In seconds. What opens so soon after a press is its answer, if only after a change of tabs.</summary>
    private const double LongestAnswer = 0.5;

    /// <summary>The windows that opened by themselves.</summary>
    private readonly HashSet<IDialog> unasked = [];

    private HashSet<IDialog> known = [];
    private Lifetime game = new();
    private ScreenServices? services;
    private SceneObject? tapped;
    private Vector2 lastTap = new(-1);
    private TzoButton? lastButton;
    private Vector2 window;
    private double lastPress = double.NegativeInfinity;
    private double now;
    private bool isInFrame;

    private IEnumerable<IDialog> OpenDialogs =>
        services!.dialogManager.GetStateInfo() is var open ? open.stackedDialogs.Concat(open.freeFloatingDialogs) : [];

    /// <summary>What the play itself opens, between two frames, was asked for.</summary>
    public void BeginFrame() => isInFrame = true;

    public void EndFrame(ScreenServices? running, Stage shown, double time)
    {
        (isInFrame, now) = (false, time);
        if (shown.Get<Screen>().Size is var size && size != window) // whoever changes it takes the mouse to its edge
            (window, lastTap) = (size, new(-1));
        if (IsPressing(shown))
            lastPress = now;
        if (running != services)
            Follow(running);

        unasked.RemoveWhere(dialog => dialog is Component { IsAlive: false });
        foreach (var dialog in unasked)
            CheckTabs(dialog);
        if (IsPressing(shown))
            unasked.RemoveWhere(dialog => !dialog.isTransitioning); // the player has seen them, and what comes up now is an answer
        CheckHand(shown);
    }

    /// <summary>What the click costs until <see cref="EndTap"/> is the price of this object.</summary>
    /// <param name="place">In pixels.</param>
    public void BeginTap(SceneObject? target, Vector2 place) =>
        (tapped, lastTap, lastButton) = (target, place, target?.GetAbove<TzoButton>());

    public void EndTap() => tapped = null;

    private void Follow(ScreenServices? running)
    {
        game.End();
        (game, services) = (new Lifetime(), running);
        unasked.Clear();
        if (running is null)
            return;

        game.Follow(
            running.currencyManager,
            nameof(running.currencyManager.onCurrencyChanged),
            (Action<ICurrency, double, double, double>)((currency, _, _, change) => NoteChange(currency, change))
        );
        var dialogs = (DialogManager)running.dialogManager;
        game.Follow(dialogs, nameof(dialogs.onDialogAdded), NoteDialog);
        known = [.. OpenDialogs];
        unasked.UnionWith(known); // they belong to the start
    }

    private void NoteChange(ICurrency currency, double change)
    {
        var isMarked = tapped?.GetAbove<TzoButton>() is not { spends: false };
        var isPrice = tapped?.GetAbove<CheatScreen>() is null && tapped?.GetAbove<DumpsterScreenView>() is null; // the season's cash burns
        if (change < 0 && isPrice && !isMarked)
            faults.Add(
                $"A click on {tapped!.Path} costs {-change} of {currency.currencyData.id}, but it isn't marked: spends=\"true\"."
            );
    }

    private void NoteDialog()
    {
        var added = OpenDialogs.Except(known).ToArray();
        known = [.. OpenDialogs];
        if (isInFrame && !IsPressing(Stage.Current) && now - lastPress > LongestAnswer)
            unasked.UnionWith(added);
    }

    private static bool IsPressing(Stage stage) => stage.Get<Input>() is { PointerCount: > 0 } or { PointerWentUp: true };

    private void CheckTabs(IDialog dialog)
    {
        var stage = dialog.gameObject.Stage;
        var (input, camera) = (stage.Get<Input>(), stage.Get<Screen>().Camera);
        var tabs = stage.Root.GetBelow<NavButton>(includeInactive: true).Select(tab => tab.Transform.WorldBounds).ToArray();
        foreach (
            var button in dialog.gameObject.GetBelow<TzoButton>().Where(button => button is { spends: true, isEnabled: true })
        )
        {
            var place = button.Bounds;
            if (input.Hit(camera.ToScreen(place.Centre))?.Object.GetAbove<TzoButton>() != button || IsPointedAt(button))
                continue;
            if (tabs.Any(tab => tab.Overlaps(place)))
                faults.Add($"{dialog} opened by itself, and its {button.Object.Name} lies where the tabs were.");
        }
    }

    /// <summary>Who clicks on in the same place wants what was there at first.</summary>
    private void CheckHand(Stage shown)
    {
        var input = shown.Get<Input>();
        if (services is not { dialogManager.activeDialogCount: > 0 } || input.PointerPosition != lastTap)
            return;

        var price = input.Hit(lastTap)?.Object.GetAbove<TzoButton>();
        var aim = shown.Get<QuickClicks>().Aim?.Object.GetAbove<TzoButton>(); // a click on a price's cover was a click on the price
        if (price is { isPaidOnce: true } && price != aim && price != lastButton && !IsPointedAt(price))
            if (price.Object.GetAbove<IDialog>() is { isTransitioning: false })
                faults.Add($"{price.Object.Path} has come up under the mouse, where something else was clicked.");
    }

    private static bool IsPointedAt(TzoButton button) =>
        button.Stage.Root.GetBelow<FtueArrowView>().Any(arrow => arrow.target.Object == button.Object);
}
