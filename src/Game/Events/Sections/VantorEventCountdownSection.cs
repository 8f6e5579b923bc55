using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The time until the event ends, on the roof of its dialog.</summary>
public sealed class VantorEventCountdownSection : GenericDialogSectionBase
{
    [Authored]
    private Label endsInText = null!;

    [Authored]
    private Label timeLeftText = null!;

    [Authored]
    private TzoButton xButton = null!;

    private ActiveEventData? eventData;

    /// <summary>Raised once.</summary>
    public event Action? onCountdownComplete;

    public event Action? onXButtonPressed;

    public void Init(ActiveEventData eventData, ScreenServices services, bool hasCloseButton)
    {
        this.eventData = eventData;
        endsInText.Text = services.viewDataManager.Get<VantorEventCountdownSectionData>().localizedEndsInLabel;
        xButton.Object.IsActiveSelf = hasCloseButton;
        lifetime.Follow(xButton, nameof(xButton.onClick), HandleXButtonPressed);
    }

    public void HandleXButtonPressed() => onXButtonPressed?.Invoke();

    protected override void OnLateUpdate()
    {
        if (eventData?.timeToEnd is not { } left)
            return;

        if (left > TimeSpan.Zero)
        {
            timeLeftText.Text = TimeFormatter.TimeFormat(left, toMinExpression: true);
            return;
        }

        (timeLeftText.Text, eventData) = ("", null);
        onCountdownComplete?.Invoke();
    }
}

[Authored]
public sealed class VantorEventCountdownSectionData : ViewDataTemplate
{
    [Authored("endsInLabelLocId")]
    public LocalizableString localizedEndsInLabel { get; private set; } = null!;
}
