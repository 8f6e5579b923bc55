using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>All that a crate held, one tile for each currency.</summary>
public sealed class GachaSummaryView : ViewTemplate
{
    private const int REWARD_COUNT_PER_ROW = 3;

    [Authored]
    private RewardTileGrid tiles = null!;

    [Authored]
    private Transform gachaContainer = null!;

    [Authored]
    private TzoButton continueButton = null!;

    /// <summary>For a second row of tiles these panels grow downwards, and the button moves down.</summary>
    [Authored]
    private Transform[] backings = [];

    [Authored]
    private float rowHeight;

    [Authored]
    private float buttonDrop;

    [Authored]
    private Transform board = null!;

    /// <summary>In a low window, two rows push the board up and leave less room for the crate above it.</summary>
    [Authored]
    private Transform boardForTwoRows = null!;

    [Authored]
    private Transform crateForTwoRows = null!;

    /// <summary>Hidden when there are two rows, which would cover them.</summary>
    [Authored]
    private SceneObject animals = null!;

    [Authored]
    private float delayContinueButton = 0.3f;

    [Authored, Layer]
    private int elementsLayer;

    [Authored, Layer]
    private int textLayer;

    private ScreenServices services = null!;
    private bool rewardsCollected;

    public event Action? onSummaryViewFinished;

    public void Init(CrateOpening opening, ScreenServices services)
    {
        this.services = services;
        lifetime.Layer(services.layerManager, this, elementsLayer, textLayer);
        SetGachaDisplay(opening.RewardId);
        continueButton.onClick += CollectRewards;

        var rewards = ConsolidateRewards(opening.Results, opening.Bonus)
            .FindAll(reward => services.currencyManager.HasCurrency(reward.currencyId));
        if (rewards.Count > REWARD_COUNT_PER_ROW)
            MakeRoomForSecondRow();
        tiles.Init(rewards, services);
        lifetime.Run(Present());
    }

    /// <summary>One sum for each currency, in the order of their first results. The bonus counts towards its currency's.</summary>
    public static List<RewardResult> ConsolidateRewards(RewardResult[] rewards, RewardResult bonus) =>
        [
            .. rewards
                .GroupBy(reward => reward.currencyId)
                .Select(same => new RewardResult(
                    same.Key,
                    same.Sum(reward => reward.amount) + (same.Key == bonus.currencyId ? bonus.amount : 0)
                )),
        ];

    /// <summary>Does nothing until the button is up.</summary>
    public void CollectRewards()
    {
        if (rewardsCollected || !continueButton.Object.IsActiveSelf)
            return;

        rewardsCollected = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_COLLECT);
        onSummaryViewFinished?.Invoke();
    }

    private void SetGachaDisplay(string rewardId) =>
        lifetime.AddCrate(services, rewardId, gachaContainer, elementsLayer).PlayOpen();

    private void MakeRoomForSecondRow()
    {
        foreach (var backing in backings)
            backing.OffsetMin = backing.OffsetMin with { Y = backing.OffsetMin.Y - rowHeight };
        continueButton.Transform.Offset -= new Vector2(0, buttonDrop);
        animals.IsActiveSelf = false;
        board.Object.SetParent(boardForTwoRows.Object);
        gachaContainer.Object.SetParent(crateForTwoRows.Object);
    }

    private IEnumerator Present()
    {
        yield return tiles.Present();
        yield return new Seconds(delayContinueButton);
        continueButton.Object.IsActiveSelf = true;
    }
}

[Authored]
public sealed class GachaSummaryViewData : ViewDataTemplate;
