using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>All that the fire threw back, one tile for each currency, and after it the season's last picture.</summary>
public sealed partial class DumpsterFireSummaryView : ViewTemplate
{
    private const int REWARD_COUNT_PER_ROW = 3;
    private const int MostRows = 3;

    /// <summary>They fit into every window.</summary>
    private const int RowsWithRoom = 2;

    private const float LeastScale = 0.9f;
    private const float EndScreenFadeIn = 1.5f;
    private const float AmbienceFadeOut = 1;

    [Authored]
    private Transform board = null!;

    [Authored]
    private float rowHeight;

    /// <summary>Above the board, for Helmo and a margin.</summary>
    [Authored]
    private float headroom;

    /// <summary>How much of the next row is shown, so that players notice that the tiles scroll.</summary>
    [Authored]
    private float glimpseHeight;

    [Authored]
    private RewardTileGrid tiles = null!;

    [Authored]
    private Skeleton helmo = null!;

    [Authored]
    private TzoButton continueButton = null!;

    [Authored]
    private DumpsterFireEndScreen endScreen = null!;

    [Authored]
    private float delayContinueButton = 0.3f;

    [Authored]
    private float delayStartScreenFadeIn = 1;

    [Authored]
    private float durationEndScreenFadeOut = 0.5f;

    [Authored, Layer]
    private int elementsLayer;

    [Authored, Layer]
    private int textLayer;

    private ScreenServices services = null!;
    private Sound? ambientSound;
    private bool rewardsCollected;

    public event Action? onSummaryViewFinished;

    public void Init(RewardResult[] rewards, string endScreenTitle, Sound? ambientSound, ScreenServices services)
    {
        (this.services, this.ambientSound) = (services, ambientSound);
        lifetime.Layer(services.layerManager, this, elementsLayer, textLayer);

        var sums = GachaSummaryView.ConsolidateRewards(rewards, RewardResult.none);
        var (rows, heightOfOne) = ((sums.Count + REWARD_COUNT_PER_ROW - 1) / REWARD_COUNT_PER_ROW, board.Size.Y);
        lifetime.Follow(typeof(ScreenChangeListener), nameof(ScreenChangeListener.onWindowResize), Fit);
        Fit();
        tiles.Init(sums, services);
        continueButton.onClick += CollectRewards;

        endScreen.Init(durationEndScreenFadeOut, endScreenTitle, services.audioController);
        endScreen.onAdvanceToNextEpisode += () => onSummaryViewFinished?.Invoke();
        lifetime.Layer(services.layerManager, endScreen.layerableText, textLayer); // last, so that it covers the tiles
        lifetime.Run(Present());

        void Fit() => FitBoard(rows, heightOfOne);
    }

    public void HandleBackButtonPress()
    {
        if (rewardsCollected)
            endScreen.Advance();
        else
            CollectRewards();
    }

    /// <summary>Does nothing until the button is up.</summary>
    public void CollectRewards()
    {
        if (rewardsCollected || !continueButton.Object.IsActiveSelf)
            return;

        rewardsCollected = true;
        continueButton.Disable();
        helmo.Play(0, "happy", loop: true);
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_COLLECT);
        if (IsRatingSeason())
            AskForRating(FadeInEndScreen);
        else
            FadeInEndScreen();
    }

    /// <summary>Shows as many rows as the window has room for. The board may become a little smaller for the last of them.</summary>
    private void FitBoard(int rows, float heightOfOne)
    {
        var room = (Transform.Size.Y - headroom) / board.Parent!.LocalScale.Y;
        var shown = Math.Min(rows, MostRows);
        while (shown > RowsWithRoom && HeightOf(shown) * LeastScale > room)
            shown--;

        board.Size = board.Size with { Y = HeightOf(shown) };
        board.LocalScale = Vector3.One * (shown > RowsWithRoom ? Math.Min(1, room / board.Size.Y) : 1);

        float HeightOf(int count) => heightOfOne + (count - 1) * rowHeight + (count < rows ? glimpseHeight : 0);
    }

    private IEnumerator Present()
    {
        yield return tiles.Present();
        services.audioController.PlayStinger(VantorAudioDataBase.EPISODE_END);
        yield return new Seconds(delayContinueButton);
        continueButton.Object.IsActiveSelf = true;
    }

    private void FadeInEndScreen() => lifetime.Run(Ending());

    private IEnumerator Ending()
    {
        yield return new Seconds(delayStartScreenFadeIn);
        yield return endScreen.FadeInMask(EndScreenFadeIn);
        yield return endScreen.FadeInEnding(EndScreenFadeIn);
        ambientSound?.FadeOutAndStop(AmbienceFadeOut);
    }
}

[Authored]
public sealed class DumpsterFireSummaryViewData : ViewDataTemplate
{
    public LocalizableString localizedTitle = null!;
}
