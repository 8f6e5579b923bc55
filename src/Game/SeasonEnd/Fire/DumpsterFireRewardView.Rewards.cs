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

    /// <summary>New cards whose windows are still to come.</summary>
    private readonly Queue<VantorCurrencyData> newCards = [];

    private RewardResult[] rewardResults = [];
    private int popIndex;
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
        if (rising is { HasEnded: false })
        {
            rewardContainer.Play("RewardFinal");
            Arrive(popIndex);
        }
        else if (popIndex < rewardResults.Length)
        {
            Raise(popIndex);
        }
        else if (newCards.Count > 0)
        {
            PresentNewCards();
        }
        else if (presentationQueue.IsEmpty)
        {
            onRewardViewFinished?.Invoke();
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
        rising.After(RiseTime, () => Arrive(index));
    }

    private void Arrive(int index)
    {
        rising!.End();
        Pop(sparkleEffect);
        popIndex++;
        if (services.NewCardOf(rewardResults[index]) is null)
            return;

        Pop(newBadgeEffect);
        if (services.NewCardAt(rewardResults, index) is { } card)
        {
            newCards.Enqueue(card);
            lifetime.After(NewCardPause, PresentNewCards);
        }
    }

    /// <summary>A click past the last reward brings at once what is still to come.</summary>
    private void PresentNewCards()
    {
        var presentations = services.presentationManager;
        while (newCards.TryDequeue(out var card))
        {
            var lesson = WasTutorialSeason ? presentations.InitCardUnlockFtuePresentation(card) : null;
            presentationQueue.Enqueue(lesson ?? presentations.InitDumpsterFireCardUnlockPresentation(card)!, null);
        }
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
