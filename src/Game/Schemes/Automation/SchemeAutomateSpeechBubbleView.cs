using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A character offers to run the scheme. The bubble turns green and swells while the player can pay for that.</summary>
public sealed class SchemeAutomateSpeechBubbleView : ViewTemplate
{
    private const string Attract = "Attract";

    [Authored]
    private Sprite autoCircle = null!;

    [Authored]
    private Sprite speechBubble = null!;

    [Authored]
    private Sprite tailBottom = null!;

    [Authored]
    private Sprite tailLeft = null!;

    [Authored]
    private Sprite tailRight = null!;

    private SchemeAutomationSpeechBubbleViewData viewData = null!;
    private IBusiness business = null!;
    private ScreenServices services = null!;
    private bool canAutomate;

    public event Action? onPress;

    /// <summary>Raised once, the first time that the player can pay.</summary>
    public event Action? onRequirementsMet;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    public bool areRequirementsMet { get; private set; }

    /// <param name="target">Where the tail points.</param>
    /// <param name="tailPosition">On which side of the target the bubble stands.</param>
    public void Init(
        SchemeAutomationSpeechBubbleViewData viewData,
        IBusiness business,
        Transform target,
        SpeechBubblePosition tailPosition,
        ScreenServices services
    )
    {
        (this.viewData, this.business, this.services) = (viewData, business, services);
        button.onClick += () => onPress?.Invoke();

        var currencies = services.currencyManager;
        var cash = currencies.GetCurrencyConnector(business.businessBalanceData.automateCurrencyId);
        lifetime.Follow(cash, nameof(cash.onViewCurrencyChanged), UpdateAutoCollectState);
        lifetime.Follow(currencies, nameof(currencies.onCurrencyUpgraded), UpdateAutoCollectState);

        PositionTail(tailPosition);
        Transform.Position = target.Position;
        UpdateSprites();
        UpdateAutoCollectState();
    }

    private void PositionTail(SpeechBubblePosition position)
    {
        var (pivot, tail) = position switch
        {
            SpeechBubblePosition.Top => (new Vector2(0.5f, 0), tailBottom),
            SpeechBubblePosition.Left => (new Vector2(1, 0.5f), tailRight),
            SpeechBubblePosition.Right => (new Vector2(0, 0.5f), tailLeft),
            _ => (Vector2.Zero, null),
        };
        Transform.Pivot = pivot;
        foreach (var one in new[] { tailBottom, tailLeft, tailRight })
            one.Object.IsActiveSelf = one == tail;
    }

    private void UpdateAutoCollectState()
    {
        if (business.CanAutomate() == canAutomate)
            return;

        canAutomate = !canAutomate;
        button.anim!.SetBool(Attract, canAutomate);
        UpdateSprites();
        if (!canAutomate)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.AUTOMATION_READY);
        if (areRequirementsMet)
            return;

        areRequirementsMet = true;
        onRequirementsMet?.Invoke();
    }

    private void UpdateSprites()
    {
        var data = viewData;
        (autoCircle.Picture, autoCircle.Colour) = canAutomate
            ? (data.automationReqMetAutoCircle, data.automationReqMetAutoCircleColor)
            : (data.automationReqNotMetAutoCircle, data.automationReqNotMetAutoCircleColor);
        speechBubble.Picture = canAutomate ? data.automationReqMetSpeechBubble : data.automationReqNotMetSpeechBubble;
        tailBottom.Picture = canAutomate ? data.automationReqMetTail : data.automationReqNotMetTail;
        tailLeft.Picture = tailRight.Picture = canAutomate ? data.automationReqMetSideTail : data.automationReqNotMetSideTail;
    }
}
