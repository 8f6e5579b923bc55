using Tessaro.Engine;

namespace Vantor;

/// <summary>The screen of a crate's opening: first its results one by one, then all of them together.</summary>
public sealed class GachaScreenView : HideableView, IScreenView
{
    private ScreenServices services = null!;
    private CrateOpening opening = null!;
    private Lifetime step = null!;
    private Action? onBackKey;

    public event Action? onGachaFlowOver;

    public event Action<IPresentable>? onUnlockNewCard;

    public void Init(CrateOpening opening, ScreenServices services)
    {
        (this.opening, this.services) = (opening, services);
        lifetime.PlayLooped(services, VantorAudioDataBase.AMB_ALLEY);
        StartRewardsView();
    }

    public void HandleBackButtonPress() => onBackKey?.Invoke();

    private void StartRewardsView()
    {
        step = lifetime.Nested();
        var rewards = step.AddView<GachaRewardsView>(services, Transform);
        rewards.Init(opening, services);
        rewards.onUnlockNewCard += card => onUnlockNewCard?.Invoke(card);
        rewards.onRewardViewFinished += opening.HasSummaryView ? StartSummaryView : Finish;
        onBackKey = rewards.HandlePress;
    }

    private void StartSummaryView()
    {
        step.End();
        var summary = lifetime.AddView<GachaSummaryView>(services, Transform);
        summary.Init(opening, services);
        summary.onSummaryViewFinished += Finish;
        onBackKey = summary.CollectRewards;
    }

    private void Finish() => onGachaFlowOver?.Invoke();
}

[Authored]
public sealed class GachaScreenViewData : ViewDataTemplate;
