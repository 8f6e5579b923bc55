using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the fire throws back, one reward at a time and new cards last.</summary>
public sealed partial class DumpsterFireRewardView
{
    private const float RiseTime = 0.25f;
    private const float NewCardPause = 1;

    /// <summary>After the first run of the seasons up to this one, the tutorial explains new cards.</summary>
    private const int LastTutorialSeason = 1;

    /// <summary>The game's own queue is emptied when the season goes.</summary>
    private readonly PresentationQueue presentationQueue = new();

    [Authored]
    private Animator rewardContainer = null!;

    [Authored]
    private SceneObject rewardCountContainer = null!;

    [Authored]
    private Label rewardCountLabel = null!;

    [Authored]
    private Label numberOfRewardsLabel = null!;

    [Authored]
    private Label remainingLabel = null!;

    [Authored]
    private Animator sparkleEffect = null!;

    [Authored]
    private Animator newBadgeEffect = null!;

    private RewardResult[] rewardResults = [];
    private int popIndex;

    /// <summary>The last one whose window was opened.</summary>
    private int explainedIndex = -1;
    private Lifetime? displayed;
    private Lifetime? rising;

    private bool WasTutorialSeason
    {
        get
        {
            var saved = services.screenController.content.contentSavedData;
            var burnt = (saved.currentSeasonIndex > 0 ? saved.currentSeasonIndex : saved.playthroughAmounts.Length) - 1;
            return burnt <= LastTutorialSeason && saved.playthroughAmounts[burnt] == 1;
        }
    }

    private void ShowNextReward()
    {
        if (popIndex >= rewardResults.Length)
        {
            onRewardViewFinished?.Invoke();
        }
        else if (rising is { HasEnded: false })
        {
            rewardContainer.Play("RewardFinal");
            Land();
        }
        else
        {
            Raise(popIndex);
        }
    }

    private void Raise(int index)
    {
        var reward = rewardResults[index];
        displayed?.End();
        displayed = lifetime.Nested();
        displayed.AddRewardCard(services, reward.currencyId, rewardContainer.Transform, elementsLayer, isNew: false);
        services.PlayRewardSound(reward.currencyId);
        MoveHelmo("startle");
        rewardContainer.Play("RewardRise");
        rewardContainer.Sample();
        rewardCountContainer.IsActiveSelf = true;
        rewardCountLabel.Text = $"x{NumberFormatter.FormatDouble(reward.amount)}";
        numberOfRewardsLabel.Text = $"{rewardResults.Length - index - 1}";

        rising = displayed.Nested();
        rising.After(RiseTime, () =>
        {
            Land();
            if (services.NewCardOf(reward) is { } card)
                Celebrate(card, index);
        });
    }

    private void Land()
    {
        rising!.End();
        popIndex++;
        Pop(sparkleEffect);
    }

    private void Celebrate(VantorCurrencyData card, int index)
    {
        Pop(newBadgeEffect);
        if (!rewardResults.Take(index).Any(earlier => earlier.currencyId == card.id))
            lifetime.After(NewCardPause, () => Present(card, index));
    }

    private void Present(VantorCurrencyData card, int index)
    {
        explainedIndex = index;
        var presentations = services.presentationManager;
        var lesson = WasTutorialSeason ? presentations.InitCardUnlockFtuePresentation(card) : null;
        if ((lesson ?? presentations.InitDumpsterFireCardUnlockPresentation(card)) is { } unlock)
            presentationQueue.Enqueue(unlock, null);
    }

    /// <summary>A player who has closed a card's window has seen the card, so the fire goes on without another click.</summary>
    private void LeaveExplainedCard()
    {
        if (popIndex == explainedIndex + 1)
            ShowNextReward();
    }

    /// <summary>The effect stays as long as the card.</summary>
    private void Pop(Animator effect)
    {
        effect.Object.IsActiveSelf = true;
        effect.Play("Pop");
        effect.Sample();
        displayed!.OnEnd(() => effect.Object.IsActiveSelf = false);
    }
}
