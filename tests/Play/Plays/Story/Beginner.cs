namespace Vantor.Play;

/// <summary>
/// A new player, who reads on, clicks where the arrow points, and in between does what Wendel has shown. The screen is checked
/// before each click, so a scene may come at any moment.
/// </summary>
internal sealed class Beginner(Player player)
{
    private const float Pause = 0.3f;
    private const int CustomersBeforeAutopilot = 10;
    private const int MostCustomersAtOnce = 10;

    private static readonly TimeSpan IdleTime = TimeSpan.FromSeconds(3);

    private static readonly string[] FireButtons = ["ContinueButton", "fireButton", "continueButton", "advanceButton"];

    /// <summary>Called once for each thing that a scene asks of the player, before it is done. The argument names it.</summary>
    public Action<string>? AtStep { get; init; }

    /// <summary>Whether the player also opens schemes, upgrades cards and lights fires without being told to.</summary>
    public bool IsEager { get; set; }

    public List<string> Steps { get; } = [];

    /// <summary>Seconds of play, without the time that <see cref="AtStep"/> took.</summary>
    public double Seconds { get; private set; }

    private ScreenId CurrentScreen => player.Services.screenController.currentScreen;

    private IEnumerable<VantorScheme> Schemes => player.Season.businesses.Cast<VantorScheme>();

    private VantorCurrency? CardToUpgrade =>
        IsEager
            ? player
                .Services.currencyManager.GetAllVantorCurrencies()
                .FirstOrDefault(card => card.isUnlocked && card.CanUpgrade() && IsOfSeason(card))
            : null;

    /// <summary>The cards of other seasons' schemes lie behind a switch that beginners don't look for.</summary>
    private bool IsOfSeason(VantorCurrency card) =>
        card.currencyType is not VantorCurrencyType.Scheme
        || Schemes.Any(scheme => scheme.GetSchemeUnlockRequirement() == card.upgradeableId);

    public void PlayUntil(Func<bool> isReached, string what, float withinSeconds = 240)
    {
        for (var end = Seconds + withinSeconds; !isReached(); )
        {
            Assert.True(Seconds < end, $"The new player never gets to {what}. The last step was {Steps.LastOrDefault()}.");
            if (NoticeStep())
                continue;

            var began = player.Stage.Clock.UtcNow;
            if (!player.FollowStory())
                PlayAlone();

            Seconds += (player.Stage.Clock.UtcNow - began).TotalSeconds;
        }
    }

    private bool NoticeStep()
    {
        if (player.Scene() is not { } scene || player.AskedButton() is not { } button)
            return false;

        var step = $"{scene.data.id}-{scene.plotpoint!.currFrameIndex}-{button}";
        if (Steps.Contains(step))
            return false;

        Steps.Add(step);
        player.Wait(0.6f); // time to read, and for Wendel to lean in
        AtStep?.Invoke(step);
        return true;
    }

    private void PlayAlone()
    {
        if (player.Sees<DumpsterScreenView>())
            player.TapFirstOf(FireButtons);
        else if (player.Sees<GachaRewardsView>())
            player.OpenCrate();
        else if (player.Sees<GachaSummaryView>()) // the last clicks in the alley have opened the crate
            player.TapFirstOf("continueButton");
        else if (player.Services.dialogManager.activeDialogCount > 0)
            AnswerDialog();
        else if (IsWatching())
            player.TapAt(0.5f, 0.99f); // hurries what can be hurried
        else if (!UpgradeCard() && !GoHome() && !ClaimGoal() && !LightFire() && !Collect() && !Automate() && !Spend())
            player.LetPass(IdleTime);

        player.Wait(Pause);
    }

    private bool IsWatching() =>
        player.Services.presentationManager.activePresentation is { presentationType: not PresentationType.SchemeBreakpoint };

    private void AnswerDialog()
    {
        var isWanted =
            (
                player.Sees<AutomationDialog>()
                && Schemes.Any(scheme => scheme.CanAutomate())
                && player.TapFirstOf("automateButton")
            )
            || (player.Sees<DumpsterFirePromptDialog>() && player.TapFirstOf("ConfirmButton"))
            || (CardToUpgrade is not null && TapUpgradeButton());
        if (!isWanted && !player.TapFirstOf("ContinueButton"))
            player.Escape();
    }

    /// <summary>It is off when another card than the one in the dialog can be upgraded.</summary>
    private bool TapUpgradeButton()
    {
        if (player.Tappables().FirstOrDefault(button => button.Name == "upgradeButton") is not { } ready)
            return false;

        player.TapOver(ready);
        return true;
    }

    private bool UpgradeCard()
    {
        if (CardToUpgrade is not { } card)
            return false;

        var isScheme = card.currencyType is VantorCurrencyType.Scheme;
        if (CurrentScreen != (isScheme ? ScreenId.SchemeCards : ScreenId.GangCards))
        {
            var tab = player.Find(isScheme ? "schemeCardsButton" : "gangCardsButton");
            if (tab.Get<NavButton>()!.isCorralled)
                return false; // the season hasn't opened this collection yet

            player.TapOver(tab);
            player.Wait(Pause);
        }

        if (!player.Sees<CardScreenView>() || !player.TapCard(card))
            return false;

        player.Wait(Pause);
        return true;
    }

    private bool GoHome()
    {
        if (CurrentScreen == ScreenId.Scheme)
            return false;

        player.Escape();
        return true;
    }

    private bool ClaimGoal()
    {
        var bar = player.See<GoalBarView>();
        var tiles = bar.Object.GetBelow<GoalView>();
        if (tiles.FirstOrDefault(tile => tile.isReadyToClaim && !(tile.isCorralled && bar.isCorralled)) is not { } ready)
            return false;

        player.TapOver(ready.Object);
        return true;
    }

    /// <summary>The first one is Wendel's to light.</summary>
    private bool LightFire() =>
        IsEager
        && player.Season.CanAscend()
        && !player.Season.HasPlotpointForAscensionAvailable()
        && player.TapFirstOf("ascendButton");

    private bool Collect() =>
        TapOnFirst(Schemes.Where(scheme => scheme.businessStateType is BusinessStateType.WaitToCollect), "collectPayoutButton")
        && !IsEager;

    private bool Automate() =>
        IsEager
        && player.Services.screenController.content.vantorContentSavedData.automationEnabled
        && TapOnFirst(Schemes.Where(scheme => scheme.CanAutomate()), "automateBubble");

    /// <summary>
    /// Saves money for the next scheme once it can be opened. Until then it buys customers, for the latest scheme first.
    /// </summary>
    private bool Spend()
    {
        var open = Schemes.Where(scheme => scheme.businessSavedData.isPurchased);
        if (!IsEager)
            return BuyCustomers(open.Take(1).Where(first => first.businessSavedData.progression < CustomersBeforeAutopilot), 1);

        var next = Schemes.Except(open).Where(scheme => scheme.MeetsBothBuyUnlockRequirements()).Take(1);
        if (next.Any())
            return TapOnFirst(next.Where(scheme => scheme.CanBuy()), "button");

        BuyCustomers(open.Reverse(), MostCustomersAtOnce);
        return false;
    }

    private bool BuyCustomers(IEnumerable<VantorScheme> schemes, int most)
    {
        var affordable = schemes.Where(scheme => scheme.CanIncrementProgression(1));
        var bought = 0;
        while (bought < most && player.Scene() is null && TapOnFirst(affordable, "buyProgressButton"))
            bought++;

        return bought > 0;
    }

    private bool TapOnFirst(IEnumerable<VantorScheme> schemes, string button)
    {
        if (schemes.FirstOrDefault() is not { } scheme)
            return false;

        player.TapOn(scheme, button);
        return true;
    }
}
