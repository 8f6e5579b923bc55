using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The button of every screen. It draws nothing: an animator shows its state by the switches "Normal", "Pressed",
/// "Disabled" and "On". Inside a <see cref="CustomScroller"/>, a drag that begins on it scrolls.
/// </summary>
[Authored("Button")]
public class TzoButton : TapArea, IPressHandler, IDragHandler
{
    [Authored] private Animator? _anim;
    [Authored] private bool _isEnabled = true;
    [Authored] private bool _fireImmediatelyOnPress;
    [Authored] private bool _preventDragEvents;
    [Authored] private string _normalStateParameter = "Normal";
    [Authored] private string _pressedStateParameter = "Pressed";
    [Authored] private string _disabledStateParameter = "Disabled";
    [Authored] private bool _isToggleable;
    [Authored] private bool _isOn;
    [Authored] private string _onStateParameter = "On";
    [Authored] private bool _preventClickingOff;
    [Authored] private bool _longPressEnable;
    [Authored] private float _minLongPressDurationBeforeTickStarts = 2;
    [Authored] private float _secondsPerTick = 1;

    private bool _isInitialized;
    private bool _isClickValid;
    private bool _isBeingHeld;
    private bool _cachedParameterNormal = true;
    private bool _cachedParameterPressed;
    private SequenceHandle? _longPressSequence;

    public event Action? onClick;

    public event Action<bool>? onToggle;

    public event Action? onInitialized;

    /// <summary>Again and again while a button with long press is held.</summary>
    public event Action? onLongPressTic;

    /// <summary>True with each tick, false once the press is over.</summary>
    public event Action<bool>? onBeingHeld;

    public Animator? anim => _anim;

    /// <summary>Gives the button another look, for instance another colour.</summary>
    public AnimatorController animatorController
    {
        set => _anim!.Controller = value;
    }

    public bool isEnabled => _isEnabled;

    public bool isOn => _isOn;

    /// <summary>Whether a drag that begins here moves nothing.</summary>
    public bool preventDragEvents
    {
        get => _preventDragEvents;
        set => _preventDragEvents = value;
    }

    private bool IsStuckOn => _isToggleable && _isOn && _preventClickingOff;

    [Authored]
    public void Enable() => SetEnabled(true);

    [Authored]
    public void Disable() => SetEnabled(false);

    /// <summary>Fires as if clicked, also when disabled.</summary>
    public void InvokeClick() => Fire();

    public void Toggle()
    {
        if (!_isToggleable) Debug.LogWarning($"Cannot Toggle() an TzoButton that is not set to be toggleable: {Object.Name}", this);

        _isOn = !_isOn;
        if (_isToggleable) Show(_onStateParameter, _isOn);
        onToggle?.Invoke(_isOn);
    }

    /// <summary>Shows the resting or the pressed look.</summary>
    public void SetParameter(string stateParameter)
    {
        _cachedParameterNormal = stateParameter == _normalStateParameter;
        _cachedParameterPressed = stateParameter == _pressedStateParameter;
        Show(_normalStateParameter, _cachedParameterNormal);
        Show(_pressedStateParameter, _cachedParameterPressed);
    }

    public void RestoreParameters()
    {
        Show(_normalStateParameter, _cachedParameterNormal);
        Show(_pressedStateParameter, _cachedParameterPressed);
        Show(_disabledStateParameter, !_isEnabled);
        if (_isToggleable) Show(_onStateParameter, _isOn);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!_isEnabled || IsStuckOn) return;

        _isClickValid = true;
        SetParameter(_pressedStateParameter);
        if (_longPressEnable)
        {
            _isBeingHeld = true;
            _longPressSequence?.Stop();
            _longPressSequence = Run(Hold());
        }
        else if (_fireImmediatelyOnPress)
        {
            Fire();
            EndPress();
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_isEnabled && _isClickValid) Fire();
        EndPress();
    }

    public void OnPointerExit(PointerEvent pointer) => EndPress();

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
        if (!_isInitialized) SetUp();
        else RestoreParameters();
    }

    /// <summary>Who vanishes under the finger hears nothing of its release.</summary>
    protected override void OnDisabled()
    {
        if (_isClickValid || _isBeingHeld) EndPress();
        base.OnDisabled();
    }

    private void SetUp()
    {
        _anim ??= Object.Get<Animator>();
        if (_anim is null) Debug.LogError($"TzoButton on object '{Object.Name}' needs to be assigned an Animator component.", this);

        RestoreParameters();
        _isInitialized = true;
        onInitialized?.Invoke();
    }

    private void SetEnabled(bool enabled)
    {
        _isEnabled = enabled;
        Show(_disabledStateParameter, !enabled);
    }

    /// <summary>While the button is inactive nothing is shown: <see cref="RestoreParameters"/> makes up for it.</summary>
    private void Show(string parameter, bool isOn)
    {
        if (Object.IsActive) _anim?.SetBool(parameter, isOn);
    }

    private IEnumerator Hold()
    {
        Fire();
        _isClickValid = false; // letting go fires no second time
        yield return new Seconds(_minLongPressDurationBeforeTickStarts);

        while (_isBeingHeld && _isEnabled)
        {
            onBeingHeld?.Invoke(true);
            onLongPressTic?.Invoke();
            yield return new Seconds(_secondsPerTick);
        }
    }

    private void EndPress()
    {
        if (_isBeingHeld)
        {
            _isBeingHeld = false;
            _longPressSequence?.Stop();
            onBeingHeld?.Invoke(false);
        }

        _isClickValid = false;
        SetParameter(_normalStateParameter);
    }

    private void Fire()
    {
        if (_isToggleable && !IsStuckOn) Toggle();
        onClick?.Invoke();
    }
}
