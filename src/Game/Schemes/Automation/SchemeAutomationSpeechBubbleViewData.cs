using Tessaro.Engine;

namespace Vantor;

/// <summary>The two looks of the autopilot bubble: it can be paid, or not.</summary>
[Authored]
public sealed class SchemeAutomationSpeechBubbleViewData : ViewDataTemplate
{
    [Authored]
    public Picture automationReqMetAutoCircle { get; private set; } = null!;

    [Authored]
    public Picture automationReqNotMetAutoCircle { get; private set; } = null!;

    [Authored]
    public Colour automationReqMetAutoCircleColor { get; private set; }

    [Authored]
    public Colour automationReqNotMetAutoCircleColor { get; private set; }

    [Authored]
    public Picture automationReqMetSpeechBubble { get; private set; } = null!;

    [Authored]
    public Picture automationReqNotMetSpeechBubble { get; private set; } = null!;

    [Authored]
    public Picture automationReqMetTail { get; private set; } = null!;

    [Authored]
    public Picture automationReqNotMetTail { get; private set; } = null!;

    [Authored]
    public Picture automationReqMetSideTail { get; private set; } = null!;

    [Authored]
    public Picture automationReqNotMetSideTail { get; private set; } = null!;
}
