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
        rising.After(RiseTime, () => Arrive(index));
    }

    private void Arrive(int index)
    {
        Land();
        if (services.NewCardOf(rewardResults[index]) is null)
            return;

        Pop(newBadgeEffect);
        if (services.NewCardAt(rewardResults, index) is { } card)
            lifetime.After(NewCardPause, () => PresentNewCard(card));
    }

    /// <summary>A quick click brings the reward here at once, and so passes by the window of a new card.</summary>
    private void Land()
    {
        rising!.End();
        Pop(sparkleEffect);
        popIndex++;
    }

    private void PresentNewCard(VantorCurrencyData card)
    {
        var presentations = services.presentationManager;
        var lesson = WasTutorialSeason ? presentations.InitCardUnlockFtuePresentation(card) : null;
        presentationQueue.Enqueue(lesson ?? presentations.InitDumpsterFireCardUnlockPresentation(card)!, null);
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
