using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Blocks all clicks while it is enabled. After <see cref="Init"/>, it reports the next click.</summary>
public sealed class InputBlockerView : ViewTemplate, IToggleable, IPressHandler, IWheelHandler
{
    [Authored]
    private TapArea button = null!;

    private Action? onTapped;

    public bool isEnabled => !button.IsCulled;

    /// <summary>What the mouse wheel goes on scrolling beneath the blocker.</summary>
    public IWheelHandler? ScrolledList { private get; set; }

    /// <summary>
    /// The mouse wheel goes on scrolling whatever lies beneath. Otherwise the next click would meet a list that only seems to have
    /// moved.
    /// </summary>
    public bool LetsListsScroll { private get; set; }

    /// <summary>Reports one click. Later clicks are swallowed until this is called again.</summary>
    public void Init(Action? onTapped) => this.onTapped = onTapped;

    public void Enable() => button.IsCulled = false;

    public void Disable() => button.IsCulled = true;

    public override void Cleanup() => onTapped = null;

    public void OnWheel(PointerEvent pointer, Vector2 steps) =>
        (LetsListsScroll ? FindBeneath(pointer.Position) : ScrolledList)?.OnWheel(pointer, steps);

    private IWheelHandler? FindBeneath(Vector2 place) =>
        Stage.Get<Input>().Hit(place, below: button)?.Object.GetAbove<IWheelHandler>();

    void IPressHandler.OnPointerClick(PointerEvent pointer)
    {
        var armed = onTapped;
        onTapped = null;
        armed?.Invoke();
    }
}

[Authored]
public sealed class InputBlockerViewData : ViewDataTemplate;
