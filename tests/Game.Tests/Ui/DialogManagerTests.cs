/*
 * Runs a real DialogManager against the views, layers and clock of a TestUi. The constructor loads
 * a new manager for each test case; a test then adds and removes dialogs, lets time pass with
 * ui.Wait and reads the result from GetStateInfo, the dialogs themselves or ui.Log. The Add
 * helpers hide the markup and the callback through which the manager hands over a new dialog. Many
 * waits are chosen to fall inside or just after a transition, so a change to transition times can
 * break these tests without a change in behaviour.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class DialogManagerTests : IDisposable
{
    private static readonly DialogAddParameters Stacked = DialogAddParameters.Stacked;
    private static readonly DialogAddParameters Free = DialogAddParameters.FreeFloating;
    private static readonly DialogRemoveParameters Shrinking = DialogRemoveParameters.Animated;
    private static readonly DialogRemoveParameters AtOnce = DialogRemoveParameters.AtOnce;

    private readonly TestUi ui = new();
    private readonly DialogManager dialogs = new();

    public DialogManagerTests() => dialogs.Load(TestUi.Dialog, TestUi.Top, ui.Underlay, ui.Blocker, ui.Views, ui.Layers, null);

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_dialog_grows_in_above_the_underlay_and_leaves_nothing_behind()
    {
        var (arrived, gone) = (false, false);
        var dialog = Add(Stacked, () => arrived = true);
        Assert.Equal(
            (true, true, true),
            (dialog.isTransitioning, dialogs.GetStateInfo().inputIsBlocked, dialogs.GetStateInfo().underlayIsVisible)
        );

        ui.Wait(0.6f); // nobody has asked for it, so it stays until it has been seen
        Assert.Equal((1, true, false), (dialog.Transform.LocalScale.X, arrived, dialogs.GetStateInfo().inputIsBlocked));
        // The dialog is 200 high and centred, so y = 500 is outside it and the tap lands on the
        // underlay.
        ui.Tap(0, 500);
        Assert.Equal(1, dialog.UnderlayPresses);

        dialogs.Remove(dialog, Shrinking, () => gone = true);
        // After 0.1 seconds it is still shrinking and still counted as active; at 0.4 in all it is
        // gone and its callback has run.
        ui.Wait(0.1f);
        Assert.Equal((false, 1), (gone, dialogs.activeDialogCount));
        ui.Wait(0.3f);
        Assert.Equal((true, true, false, 0), (gone, dialog.IsCleanedUp, dialog.IsAlive, dialogs.activeDialogCount));
        Assert.False(dialogs.GetStateInfo().underlayIsVisible);
        // Cleanup throws while dialogs are open, so it has to come after the removal. The zero
        // totals cover the underlay and the blocker too.
        dialogs.Cleanup();
        Assert.Equal((0, 0), (ui.Views.GetStateInfo().totalViews, ui.Layers.GetStateInfo().totalObjects));
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void Clicks_work_again_when_a_dialog_is_removed_while_it_comes_in()
    {
        var arrived = false;
        var dialog = Add(Stacked, () => arrived = true);
        ui.Wait(0.1f);

        // Removing it at once must lift the block that its arrival had set, and its arrival
        // callback must not run later.
        dialogs.Remove(dialog, AtOnce, null);
        Assert.False(dialogs.GetStateInfo().inputIsBlocked);

        ui.Wait(0.5f);
        Assert.False(arrived);
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void Clicks_stay_blocked_until_the_last_of_two_transitions_has_ended()
    {
        // On one time line: the first arrives by 0.3, the second is added at 0.3, and the first
        // starts to leave at 0.45. At 0.6 the second has arrived while the first is still
        // shrinking, so input stays blocked; by 0.9 both have ended.
        var leaving = Add(Stacked);
        ui.Wait(0.3f);
        var arriving = Add(Stacked);
        ui.Wait(0.15f);
        dialogs.Remove(leaving, Shrinking, null);

        ui.Wait(0.15f);
        Assert.Equal((false, true, true), (arriving.isTransitioning, leaving.IsAlive, dialogs.GetStateInfo().inputIsBlocked));

        ui.Wait(0.3f);
        Assert.False(dialogs.GetStateInfo().inputIsBlocked);
    }

    [Fact]
    public void One_that_leaves_while_it_comes_in_grows_no_further()
    {
        var dialog = Add(Stacked);
        ui.Wait(0.1f);
        var size = dialog.Transform.LocalScale.X;

        dialogs.Remove(dialog, Shrinking, null);
        // Shrinking starts from the size reached so far, without a jump. A full-sized dialog is
        // still alive after 0.15 seconds, as the test above shows, but this smaller one is gone by
        // then.
        Assert.Equal(size, dialog.Transform.LocalScale.X, 0.001f);
        ui.Wait(0.15f);
        Assert.False(dialog.IsAlive);
    }

    [Fact]
    public void Only_the_three_newest_stacked_dialogs_are_awake()
    {
        // The free-floating dialog takes none of the three places. Removing index 3 leaves 0, 1, 2
        // and 4, so 1 wakes up and 0 stays asleep.
        var all = Enumerable.Range(0, 5).Select(_ => Add<SleepyDialog>(Stacked)).ToArray();
        Add<SleepyDialog>(Free);
        Assert.Equal([false, false, true, true, true], all.Select(IsAwake));

        dialogs.Remove(all[3], AtOnce, null);
        Assert.Equal([false, true, true, true], all.Where(dialog => dialog.IsAlive).Select(IsAwake));

        static bool IsAwake(SleepyDialog dialog) => !dialog.isHidden && dialog.isEnabled;
    }

    [Fact]
    public void The_underlay_goes_back_to_the_newest_dialog_that_is_still_there()
    {
        // Removing the second while the third has the underlay changes nothing yet, but the
        // underlay must then skip it and fall back to the first.
        var (first, second, third) = (Add(Stacked), Add(Stacked), Add(Free));
        dialogs.Remove(second, AtOnce, null);
        Assert.True(dialogs.CurrentlyHasUnderlay(third));

        dialogs.Remove(third, AtOnce, null);
        Assert.True(dialogs.CurrentlyHasUnderlay(first));
        var underlay = ui.Views.TryGetAll<DialogUnderlayView, DialogUnderlayViewData>().Single();
        Assert.True(
            ui.Layers.IsInOrder(
                underlay.layerableElements,
                first.layerables[0],
                mustBeDirectlyAdjacent: true,
                mustBeOnSameLayer: true
            )
        );
        Assert.True(dialogs.GetStateInfo().underlayIsVisible);
    }

    [Fact]
    public void The_underlay_goes_when_two_dialogs_close_together_the_lower_one_first()
    {
        var (lower, upper) = (Add(Stacked), Add(Stacked));
        ui.Wait(0.5f);

        // When the upper one starts to leave, the lower one is still shrinking. The underlay must
        // not go back to it, nor may a later tap reach it.
        dialogs.Remove(lower, Shrinking, null);
        ui.Wait(0.1f);
        dialogs.Remove(upper, Shrinking, null);
        ui.Wait(1);
        ui.Tap(0, 500);

        Assert.Equal((false, 0), (dialogs.GetStateInfo().underlayIsVisible, lower.UnderlayPresses));
    }

    [Fact]
    public void A_dialog_taller_than_the_window_shrinks_until_there_is_room_again()
    {
        var screen = ui.Stage.Get<Screen>();
        screen.Resize(720, 960);
        TestDialog dialog = null!;
        dialogs.Add<TestDialog>(ui.Get<TestDialogData>("""<TestDialog size="620 1080"/>"""), Stacked, added => dialog = added);
        ui.Wait(0.5f);
        // This gives 960 / 1156, about 0.830. The top of the ribbon is then 600 * 0.830 = 498.3
        // above the dialog's middle, so the dialog has to shift by about -18.3 to bring it to the
        // window's upper edge at 480.
        var scale = 960 / (60 + 1080 + 16f); // the ribbon, the dialog and its shadow
        Assert.Equal(scale, dialog.Transform.LocalScale.Y, 0.001f);
        Assert.Equal(480, dialog.Transform.Shift.Y + (540 + 60) * scale, 0.1f); // it has moved down to make room for the ribbon

        // 1280 is more than the 1156 needed, so the full size returns without the dialog being
        // added again.
        screen.Resize(720, 1280);
        ui.Wait(0.1f);
        Assert.Equal(1, dialog.Transform.LocalScale.Y);
    }

    [Fact]
    public void The_underlay_stays_when_the_next_dialog_comes_while_it_fades()
    {
        var dialog = Add(Stacked);
        ui.Wait(0.5f);
        dialogs.Remove(dialog, AtOnce, null);
        ui.Wait(0.05f);
        // The removal has already begun to take the underlay away; the long wait shows that its
        // end doesn't hide the underlay from the new dialog.
        Add(Stacked);
        ui.Wait(1);
        Assert.True(dialogs.GetStateInfo().underlayIsVisible);
    }

    [Fact]
    public void A_dialog_can_be_found_and_waited_for()
    {
        var found = new List<string>();
        // The limits are in milliseconds: 0.2 seconds outlast the first waiter but not the second,
        // which hears of the dialog added afterwards. GetDialog answers without waiting, and the
        // one that exists isn't stacked.
        dialogs.WaitForDialog<SleepyDialog>(DialogStackType.Any, 100, _ => found.Add("early"), () => found.Add("nothing"));
        dialogs.WaitForDialog<SleepyDialog>(DialogStackType.Any, 1000, _ => found.Add("late"), () => found.Add("wrong"));
        ui.Wait(0.2f);
        Add<SleepyDialog>(Free);
        ui.Wait(0.1f);
        dialogs.GetDialog<SleepyDialog>(DialogStackType.Stacked, _ => found.Add("stacked"), () => found.Add("not stacked"));

        Assert.Equal(["nothing", "late", "not stacked"], found);
    }

    [Fact]
    public void Mistakes_are_told_and_a_restart_clears_everything_at_once()
    {
        var dialog = Add(Stacked);
        Add(Free);
        // Cleanup refuses while dialogs are open and leaves the manager usable, so
        // RemoveAllDialogs can still empty it. Removing a dialog it no longer knows throws as
        // well.
        Assert.Throws<InvalidOperationException>(dialogs.Cleanup);

        dialogs.RemoveAllDialogs(warnOnRemoval: false);
        Assert.Equal(0, dialogs.activeDialogCount);
        Assert.Throws<KeyNotFoundException>(() => dialogs.Remove(dialog, AtOnce, null));
        dialogs.Cleanup();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dialog_that_is_closed_while_it_is_filled_leaves_no_underlay_behind(bool atOnce)
    {
        var isGone = false;
        // The removal is asked for inside the fill callback, before Add has returned. Add must not
        // go on to show the underlay or block input for a dialog that is already leaving.
        dialogs.Add<TestDialog>(DataOf<TestDialog>(), Stacked, dialog =>
            dialogs.Remove(dialog, atOnce ? AtOnce : Shrinking, () => isGone = true)
        );

        ui.Wait(0.6f);
        var state = dialogs.GetStateInfo();
        Assert.Equal((true, 0, false, false), (isGone, dialogs.activeDialogCount, state.underlayIsVisible, state.inputIsBlocked));
        Assert.Empty(ui.Log);
    }

    [Fact]
    public void A_dialog_that_could_not_be_filled_goes_at_once()
    {
        // Written out here because this dialog needs a box and a sprite bound to its fields, which
        // DataOf doesn't supply.
        var data = ui.Get<TestDialogData>(
            "<LoadingDialog><Object field='box'><Sprite field='loadingSpriteRenderer'/></Object></LoadingDialog>"
        );
        // The exception reaches the caller, yet no dialog may be left over, or Cleanup would throw
        // too.
        Assert.Throws<FormatException>(() => dialogs.Add<LoadingDialog>(data, Stacked, _ => throw new FormatException()));

        dialogs.Cleanup();
        Assert.Equal(0, ui.Views.GetStateInfo().totalViews);
    }

    [Fact]
    public void What_should_follow_a_dialog_does_so_even_if_filling_it_fails_after_it_was_closed()
    {
        var isGone = false;
        Assert.Throws<FormatException>(() => dialogs.Add<TestDialog>(DataOf<TestDialog>(), Stacked, dialog =>
            {
                // The removal comes before the failure, so its callback is still owed although Add
                // throws.
                dialogs.Remove(dialog, Shrinking, () => isGone = true);
                throw new FormatException();
            }));

        ui.Wait(0.6f);
        Assert.Equal((true, 0), (isGone, dialogs.activeDialogCount));
    }

    /// <summary>With a price at its lower end, in a window that is as high as a canvas can be low, and in the usual one.</summary>
    [Theory]
    [InlineData(960, 400)]
    [InlineData(960, 900)] // it has no room to move
    [InlineData(1280, 1100)]
    public void No_price_opens_under_the_mouse_or_is_uncovered_there_and_the_dialog_stays_whole(int window, int height)
    {
        ui.Stage.Get<Screen>().Resize(720, window);
        var data = DataWithPrice(height);
        // Steps the pointer through the height where the price would be in a centred dialog. With
        // a height of 400 the price spans -180 to -80, and hand runs from -110 down to -180.
        for (var hand = 90f - height / 2f; hand > 10 - height / 2f; hand -= 10)
        {
            // First the uncovering: the dialog opens with the pointer away from its price, and the
            // pointer moves there while another dialog lies above.
            ui.Move(0, 0);
            TestDialog dialog = null!;
            dialogs.Add<TestDialog>(data, Stacked, added => dialog = added);
            ui.Wait(0.3f);
            var above = Add(Stacked);
            ui.Move(0, hand);
            dialogs.Remove(above, AtOnce, null);
            CheckPlace(dialog);
            dialogs.Remove(dialog, AtOnce, null);

            // Now the opening: the pointer still rests at hand when the dialog comes in.
            dialogs.Add<TestDialog>(data, Stacked, added => dialog = added);
            ui.Wait(0.3f);
            CheckPlace(dialog);
            dialogs.Remove(dialog, AtOnce, null);
        }

        void CheckPlace(TestDialog dialog)
        {
            var screen = ui.Stage.Get<Screen>();
            var price = dialog.Object.Find("price")!.Transform.WorldBounds;
            // The pointer position is converted because the bounds are in world coordinates.
            // Having moved off the pointer, the dialog must still lie within the view.
            Assert.False(price.Contains(screen.Camera.ToWorld(ui.Input.PointerPosition)));
            var (whole, view) = (dialog.Transform.WorldBounds, screen.View);
            Assert.True(whole.Bottom >= view.Bottom && whole.Top <= view.Top + 0.001f);
        }
    }

    [Fact]
    public void A_price_stays_under_the_mouse_when_what_its_click_has_opened_closes_again()
    {
        TestDialog dialog = null!;
        dialogs.Add<TestDialog>(DataWithPrice(400), Stacked, added => dialog = added);
        ui.Wait(0.3f);
        var (price, place) = (dialog.Object.Find("price")!.Get<TzoButton>()!, dialog.Transform.WorldBounds);
        // Here the pointer was on the price before it was covered, so uncovering it must not move
        // the dialog, unlike in the test above. The other dialog comes and goes within the click
        // itself.
        price.onClick += () => dialogs.Remove(Add(Stacked), AtOnce, null);
        ui.Tap(0, -130);
        Assert.Equal(place, dialog.Transform.WorldBounds);
    }

    /// <summary>
    /// The price ends 20 above the dialog's lower edge and is 100 high; the pointer positions in
    /// the tests depend on both numbers.
    /// </summary>
    private TestDialogData DataWithPrice(int height) =>
        ui.Get<TestDialogData>(
            $"""
            <TestDialog size="620 {height}" headroom="0">
              <Button name="price" spends="true" size="300 100" anchor="bottom" at="0 20"><clip name="Pressed" while="Pressed" alpha="1"/></Button>
            </TestDialog>
            """
        );

    /// <summary>
    /// The element is named after T, so the markup must describe the same dialog type that
    /// Add&lt;T&gt; asks for.
    /// </summary>
    private TestDialogData DataOf<T>() =>
        ui.Get<TestDialogData>(
            $"""<{typeof(T).Name} size="300 200"><Sprite size="100% 100%"/><Label plain="Hello"/></{typeof(T).Name}>"""
        );

    private TestDialog Add(DialogAddParameters parameters, Action? onArrived = null) => Add<TestDialog>(parameters, onArrived);

    /// <summary>
    /// Relies on the manager calling back before its Add returns; if it did so later, this would
    /// return null.
    /// </summary>
    private T Add<T>(DialogAddParameters parameters, Action? onArrived = null)
        where T : TestDialog
    {
        T? added = null;
        dialogs.Add<T>(DataOf<T>(), parameters, dialog => added = dialog, onArrived);
        return added!;
    }
}
