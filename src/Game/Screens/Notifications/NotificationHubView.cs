using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The bubbles above the schemes: one stack begins at the left edge of the alley, one at the right. Each feature adds its controller in a file of its own.</summary>
public sealed partial class NotificationHubView : ViewTemplate
{
    /// <summary>How much shorter the right stack is while an event is played.</summary>
    public const float RIGHT_STACK_HEIGHT_OFFSET = 160;

    [Authored]
    private Transform leftNofiticationStackContainer = null!;

    [Authored]
    private Transform rightNotificationStackContainer = null!;

    [Authored]
    private float rowHeight;

    [Authored]
    private int bubblesInRow;

    private ScreenServices services = null!;
    private VantorContent? content;
    private int rows;

    /// <summary>The bubbles need so much room above the schemes.</summary>
    public event Action<float>? onGrown;

    public NotificationStackView notificationStackLeft { get; private set; } = null!;

    public NotificationStackView notificationStackRight { get; private set; } = null!;

    public void Init(IContent content, ScreenServices services)
    {
        (this.content, this.services) = (content as VantorContent, services);
        notificationStackLeft = AddStack(leftNofiticationStackContainer);
        notificationStackRight = AddStack(rightNotificationStackContainer);
        if (this.content is { vantorContentData.isEvent: true })
            notificationStackRight.Transform.SizeDelta -= new Vector2(0, RIGHT_STACK_HEIGHT_OFFSET);

        if (services.IsFeatureEnabled(FeatureName.VideoAdForCurrency))
            MakeRoom(1); // its bubble will come, and mustn't move the schemes under the mouse
        AddEventController();
        AddOfferController();
        AddVideoAdController();
        AddCustomerBreakpointController();
    }

    private NotificationStackView AddStack(Transform container)
    {
        var stack = lifetime.AddView<NotificationStackView>(services, container);
        stack.Init(services.viewManager);
        stack.onBubblesChanged += () => HandleBubblesChanged(stack);
        return stack;
    }

    private void HandleBubblesChanged(NotificationStackView stack)
    {
        var shown = stack.bubbles.Object.Children.Count(bubble => bubble.IsActiveSelf);
        MakeRoom(stack == notificationStackRight ? shown : (shown + bubblesInRow - 1) / bubblesInRow);
    }

    /// <summary>It stays when bubbles go.</summary>
    private void MakeRoom(int rows)
    {
        if (rows <= this.rows)
            return;

        this.rows = rows;
        onGrown?.Invoke(rows * rowHeight);
    }

    private T AddController<T>(T controller, NotificationStackView stack)
        where T : NotificationControllerBase
    {
        lifetime.OnEnd(controller.Cleanup);
        controller.Init(stack, services);
        return controller;
    }
}

[Authored]
public sealed class NotificationHubViewData : ViewDataTemplate;
