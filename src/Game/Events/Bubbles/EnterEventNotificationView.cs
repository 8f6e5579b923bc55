using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Announces an event, counts down to its start and to its end, and leads into it.</summary>
public sealed class EnterEventNotificationView : HomeNotificationViewBase
{
    [Authored]
    private SceneObject preShowReqsNotMetState = null!;

    [Authored]
    private SceneObject preShowInactiveState = null!;

    [Authored]
    private SceneObject preShowWithTimerState = null!;

    [Authored]
    private SceneObject eventActiveState = null!;

    /// <summary>One in each of the three states before the start.</summary>
    [Authored]
    private Label[] comingSoonLabels = [];

    [Authored]
    private Label eventLabel = null!;

    [Authored]
    private Label requirementsLabel = null!;

    [Authored]
    private Label comingSoonCountdownLabel = null!;

    [Authored]
    private Label eventActiveCountdownLabel = null!;

    [Authored]
    private Sprite eventIcon = null!;

    [Authored]
    private Sprite[] tintableBottomBars = [];

    private ScreenServices services = null!;
    private EnterEventNotificationViewData viewData = null!;
    private ActiveEventData activeEventData = null!;
    private Lifetime? countdown;
    private ActiveEventData.EventState currentState;

    public event Action<string>? onPreShowPress;

    public event Action<string>? onGoToEventPress;

    public event Action? onEventEnded;

    public string contentId => activeEventData.contentId;

    public void Init(ScreenServices services)
    {
        Init();
        this.services = services;
        viewData = services.viewDataManager.Get<EnterEventNotificationViewData>();
        Array.ForEach(comingSoonLabels, label => label.Text = viewData.localizedComingSoon);
        eventLabel.Text = viewData.localizedEvent;
    }

    /// <summary>Takes the event, or a newer record of it.</summary>
    public void Announce(ActiveEventData activeEventData)
    {
        this.activeEventData = activeEventData;
        var look = PreShowViewData.Of(activeEventData.contentId, services.viewDataManager);
        eventIcon.Picture = look.notificationBubbleIcon ?? eventIcon.Picture;
        foreach (var bar in tintableBottomBars)
            bar.Colour = look.dialogPanelTint;

        var number = string.Concat((activeEventData.requiredEpisodeId ?? "").Skip("Episode".Length));
        requirementsLabel.Text = int.TryParse(number, CultureInfo.InvariantCulture, out var required)
            ? viewData.reachEpisodeLabelLoc.FormatLocalized(required + 1)
            : "";
        countdown?.End();
        countdown = lifetime.Nested();
        countdown.EachTick(Tick);
    }

    public void UpdateState(ActiveEventData.EventState state)
    {
        currentState = state;
        preShowReqsNotMetState.IsActiveSelf = state == ActiveEventData.EventState.Inaccessible;
        preShowInactiveState.IsActiveSelf = state == ActiveEventData.EventState.ComingSoon;
        preShowWithTimerState.IsActiveSelf = state == ActiveEventData.EventState.PreShow;
        eventActiveState.IsActiveSelf = state == ActiveEventData.EventState.Active;
    }

    public override void HandleButtonPress()
    {
        UpdateState(activeEventData.GetEventState()); // the last tick may be from before the game was minimised
        if (currentState is ActiveEventData.EventState.ComingSoon or ActiveEventData.EventState.PreShow)
            onPreShowPress?.Invoke(contentId);
        else if (currentState == ActiveEventData.EventState.Active)
            onGoToEventPress?.Invoke(contentId);
        else
            services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
    }

    private void Tick()
    {
        UpdateState(activeEventData.GetEventState());
        if (currentState == ActiveEventData.EventState.PreShow)
            comingSoonCountdownLabel.Text = TimeFormatter.TimeFormat(activeEventData.timeToStart, toMinExpression: true);
        if (activeEventData.timeToEnd > TimeSpan.Zero)
            eventActiveCountdownLabel.Text = TimeFormatter.TimeFormat(activeEventData.timeToEnd, toMinExpression: true);
        else
            onEventEnded?.Invoke();
    }
}

[Authored]
public sealed class EnterEventNotificationViewData : ViewDataTemplate
{
    /// <summary>Takes the number of the season to reach.</summary>
    public LocalizableString reachEpisodeLabelLoc = null!;

    [Authored("comingSoonLabelLoc")]
    public LocalizableString localizedComingSoon { get; private set; } = null!;

    [Authored("eventLabelLoc")]
    public LocalizableString localizedEvent { get; private set; } = null!;
}
