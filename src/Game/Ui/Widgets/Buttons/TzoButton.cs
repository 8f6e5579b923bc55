using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The button of every screen. It draws nothing: an animator shows its state by the switches "Normal", "Pressed",
/// "Disabled" and "On". Inside a <see cref="CustomScroller"/>, a drag that begins on it scrolls.
/// </summary>
[Authored("Button")]
public class TzoButton : TapArea, IPressHandler, IDragHandler, IRestHandler
{
    [Authored, NeedsClips]
    private Animator? _anim;

    [Authored]
    private bool _isEnabled = true;

    [Authored]
    private bool fireImmediatelyOnPress;

    [Authored]
    private bool _preventDragEvents;

    [Authored]
    private string normalStateParameter = "Normal";

    [Authored]
    private string pressedStateParameter = "Pressed";

    [Authored]
    private string disabledStateParameter = "Disabled";

    [Authored]
    private bool isToggleable;

    [Authored]
    private bool _isOn;

    [Authored]
    private string onStateParameter = "On";

    [Authored]
    private bool preventClickingOff;

    [Authored]
    private bool longPressEnable;

    [Authored]
    private float minLongPressDurationBeforeTickStarts = 2;

    [Authored]
    private float secondsPerTick = 1;

    private bool isInitialized;
    private bool isClickValid;
    private bool isBeingHeld;
    private bool cachedParameterNormal = true;
    private bool cachedParameterPressed;
    private SequenceHandle? longPressSequence;
    private AnimatorController? look;

    public event Action? onClick;

    /// <summary>The player clicks the button although it is disabled, and may be told why.</summary>
    public event Action? onDisabledClick;

    public event Action<bool>? onToggle;

    public event Action? onInitialized;

    /// <summary>Raised repeatedly while a long-press button is held.</summary>
    public event Action? onLongPressTic;

    /// <summary>Raised with true on each tick of a long press, and with false when the press ends.</summary>
    public event Action<bool>? onBeingHeld;

    /// <summary>The mouse rests on the button, as if to ask what it is for.</summary>
    public event Action? onRest;

    public event Action? onRestEnd;

    /// <summary>
    /// A click on it costs the player something. In a window that opens by itself, it never lies where the player may be clicking.
    /// </summary>
    [Authored]
    public bool spends { get; private set; }

    /// <summary>Every click counts, however fast.</summary>
    [Authored]
    public bool paysEachClick { get; private set; }

    /// <summary>Like a price, it never comes up under the mouse: it closes a window that the player should read first.</summary>
    [Authored]
    public bool avoidsMouse { get; set; }

    /// <summary>One of the answers that a dialog asks for. If it is the only one and costs nothing, Enter presses it, too.</summary>
    [Authored]
    public bool isAnswer { get; private set; }

    public Animator? anim => _anim ??= Object.Get<Animator>();

    /// <summary>Gives the button another look, for instance another colour.</summary>
    public AnimatorController animatorController
    {
        set
        {
            if (value != look)
                anim!.Controller = look = value;
        }
    }

    public bool isEnabled => _isEnabled;

    /// <summary>A click on it costs something, and the second half of a double click does nothing.</summary>
    public bool isPaidOnce => spends && _isEnabled && !paysEachClick;

    /// <summary>Whether a click on its middle would reach it now.</summary>
    public bool isInReach =>
        Stage.Get<Input>().Hit(Stage.Get<Screen>().Camera.ToScreen(Bounds.Centre))?.Object.GetAbove<TzoButton>() == this;

    public bool isOn => _isOn;

    /// <summary>If true, a drag that begins on the button scrolls nothing.</summary>
    public bool preventDragEvents
    {
        get => _preventDragEvents;
        set => _preventDragEvents = value;
    }

    protected bool isPressed => cachedParameterPressed;

    private bool IsStuckOn => isToggleable && _isOn && preventClickingOff;

    [Authored]
    public void Enable() => SetEnabled(true);

    [Authored]
    public void Disable() => SetEnabled(false);

    public void SetEnabled(bool enabled)
    {
        _isEnabled = enabled;
        Show(disabledStateParameter, !_isEnabled);
    }

    /// <summary>Fires as if the button was clicked, even when it is disabled.</summary>
    public void InvokeClick() => Fire();

    public void Toggle()
    {
        if (!isToggleable)
            Log.Warning($"Cannot Toggle() an TzoButton that is not set to be toggleable: {Object.Name}", this);

        _isOn = !_isOn;
        if (isToggleable)
            Show(onStateParameter, _isOn);
        onToggle?.Invoke(_isOn);
    }

    public void SetOn(bool isOn)
    {
        if (_isOn != isOn)
            Toggle();
    }

    /// <summary>Shows the resting or the pressed look.</summary>
    public virtual void SetParameter(string stateParameter)
    {
        cachedParameterNormal = stateParameter == normalStateParameter;
        cachedParameterPressed = stateParameter == pressedStateParameter;
        Show(normalStateParameter, cachedParameterNormal);
        Show(pressedStateParameter, cachedParameterPressed);
    }

    public void RestoreParameters()
    {
        Show(normalStateParameter, cachedParameterNormal);
        Show(pressedStateParameter, cachedParameterPressed);
        Show(disabledStateParameter, !_isEnabled);
        if (isToggleable)
            Show(onStateParameter, _isOn);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!_isEnabled || IsStuckOn)
            return;

        isClickValid = true;
        SetParameter(pressedStateParameter);
        if (longPressEnable)
        {
            isBeingHeld = true;
            longPressSequence?.Stop();
            longPressSequence = Run(Hold());
        }
        else if (fireImmediatelyOnPress)
        {
            Fire();
            EndPress();
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!_isEnabled)
            onDisabledClick?.Invoke();
        else if (isClickValid)
            Fire();
        EndPress();
    }

    public void OnPointerExit(PointerEvent pointer) => EndPress();

    public void OnPointerRest() => onRest?.Invoke();

    public void OnPointerRestEnd() => onRestEnd?.Invoke();

    public Vector2 Follow(Vector2 way) => Object.GetAbove<CustomScroller>()?.Follow(way) ?? way;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (_preventDragEvents)
        {
            pointer.DragTarget = null;
        }
        else if (Object.GetAbove<CustomScroller>() is { } scroller)
        {
            EndPress();
            scroller.TakeDrag(pointer);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!isInitialized)
            SetUp();
        else
            RestoreParameters();
    }

    /// <summary>A button disabled while pressed gets no pointer-up, so end the press here.</summary>
    protected override void OnDisabled()
    {
        if (isClickValid || isBeingHeld)
            EndPress();
        base.OnDisabled();
    }

    private void SetUp()
    {
        if (anim is null)
            Log.Error($"TzoButton on object '{Object.Name}' needs to be assigned an Animator component.", this);

        RestoreParameters();
        isInitialized = true;
        onInitialized?.Invoke();
    }

    /// <summary>Does nothing while the button is inactive. <see cref="RestoreParameters"/> catches up later.</summary>
    private void Show(string parameter, bool isOn)
    {
        if (Object.IsActive)
            anim?.SetBool(parameter, isOn);
    }

    private IEnumerator Hold()
    {
        Fire();
        isClickValid = false; // so that the release doesn't fire again
        yield return new Seconds(minLongPressDurationBeforeTickStarts);

        while (isBeingHeld && _isEnabled)
        {
            onBeingHeld?.Invoke(true);
            onLongPressTic?.Invoke();
            yield return new Seconds(secondsPerTick);
        }
    }

    private void EndPress()
    {
        if (isBeingHeld)
        {
            isBeingHeld = false;
            longPressSequence?.Stop();
            onBeingHeld?.Invoke(false);
        }

        isClickValid = false;
        SetParameter(normalStateParameter);
    }

    private void Fire()
    {
        if (isToggleable && !IsStuckOn)
            Toggle();
        onClick?.Invoke();
    }
}
