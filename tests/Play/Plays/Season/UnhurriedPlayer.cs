namespace Vantor.Play;

/// <summary>
/// A person with a mouse: one thing at a time, with time to look and to read. Claims what glows, opens what can be paid,
/// upgrades cards, and buys the customers that are cheap and near. Nothing is drawn; reading only takes its time.
/// </summary>
/// <remarks>
/// A real person's first season was the measure for these times: schemes after 1:25, 7:15, 10:30, 12:30 and 17:15, the first
/// crate after 24:25, and the fire after 27:25. With the content of that day this player came within 15 % of each.
/// </remarks>
internal sealed class UnhurriedPlayer
{
    /// <summary>Its goal is the only one that shows until it is claimed.</summary>
    private const int FirstSlot = 1;

    private const int GoalsBeforeAutopilot = 1;
    private const int GoalsBeforeGang = 3;
    private const int GoalsBeforeCollections = 6;

    /// <summary>What costs less than this share of the customer that a goal asks for is bought on the way.</summary>
    private const double Cheap = 0.05;

    private static readonly TimeSpan LongestPlay = TimeSpan.FromHours(1);

    private static readonly TimeSpan Line = TimeSpan.FromSeconds(2.5);
    private static readonly TimeSpan NewDialog = TimeSpan.FromSeconds(4);

    /// <summary>So long the player saves for something rather than buy customers.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(25);

    private readonly LongGame game;
    private readonly Random dice;
    private readonly Person person;
    private readonly ModelHands hands;
    private readonly UnhurriedPace pace;
    private readonly Loader session;
    private readonly HashSet<string> seen = [];
    private readonly Queue<string> newCards = [];
    private readonly IPlotpointSequenceData[] scenes;

    /// <summary>Plays the running season.</summary>
    public UnhurriedPlayer(LongGame game, int seed, Person person)
    {
        (this.game, session, dice, this.person) = (game, game.Session, new Random(seed), person);
        hands = new ModelHands(session);
        var records = session.Services.dataManager;
        scenes =
        [
            .. records
                .GetData<PlotpointSequenceControllerData>(Season.episodeData.plotpointSequenceControllerId)
                .sequenceIds.Select(records.GetData<IPlotpointSequenceData>),
        ];
        session.Services.currencyManager.onCurrencyUnlocked += card => newCards.Enqueue(card.upgradeableId);
        pace = new(game);
    }

    private VantorCurrencyManager Currencies => session.Services.currencyManager;

    private Episode Season => session.Episode!;

    private VantorScheme[] Schemes => [.. Season.businesses.Cast<VantorScheme>()];

    private VantorScheme[] Open => [.. Schemes.Where(scheme => scheme.businessSavedData.isPurchased)];

    /// <summary>Follows the opening; the other one that starts by hand follows the last scene.</summary>
    private IPlotpointSequenceData? FirstLesson => scenes.FirstOrDefault(scene => scene is ManualTriggerPlotpointSequenceData);

    private int GoalsClaimed => Season.seasonSavedData.GetNumberOfCompletedGoals();

    /// <summary>The first season opens the parts of the screen one by one, by goals.</summary>
    private int Learned => game.SeasonNumber > 1 ? int.MaxValue : GoalsClaimed;

    /// <summary>What comes in while the player looks after the schemes that aren't automated.</summary>
    private double Income => Math.Max(1e-9, Open.Sum(scheme => scheme.payoutCurrencyPerSecond));

    /// <returns>The pace of the season so far.</returns>
    public UnhurriedPace PlayUntil(Func<UnhurriedPace, bool> isDone)
    {
        if (game.SeasonNumber == 1)
            Read(TimeSpan.FromSeconds(person.SecondsToArrive));
        ReadScenes();
        while (!isDone(pace))
        {
            Assert.True(pace.Time < LongestPlay, $"The unhurried player is stuck in season {game.SeasonNumber}.");
            pace.Look(CanBuy());
            if (!Act())
                game.Pass(TimeSpan.FromSeconds(1));

            pace.Look(CanBuy());
            ReadNews();
            ReadScenes();
        }

        return pace;
    }

    private bool Act() => ClaimGoal() || UpgradeCard() || OpenScheme() || Automate() || BuyCustomers() || Collect();

    private bool ClaimGoal()
    {
        for (var slot = 0; slot < Season.goals.Length; slot++)
        {
            if (Season.goals[slot] is not { canClaim: true } goal || (Learned == 0 && slot != FirstSlot))
                continue;

            Think();
            var isCrate = session.Services.rewardManager.GetReward(goal.goalData.rewardId) is VantorGachaReward;
            hands.ClaimGoal(slot);
            Read(isCrate ? NewDialog : TimeSpan.Zero);
            return true;
        }

        return false;
    }

    private bool OpenScheme()
    {
        if (Schemes.FirstOrDefault(scheme => scheme.CanBuy()) is not { } next)
            return false;

        Think();
        hands.Buy(next);
        return true;
    }

    /// <summary>The bubble, and the button in its dialog.</summary>
    private bool Automate()
    {
        if (Learned < GoalsBeforeAutopilot || Schemes.FirstOrDefault(scheme => scheme.CanAutomate()) is not { } next)
            return false;

        Think(actions: 2);
        hands.Automate(next);
        return true;
    }

    /// <summary>The collection, the card, the button and the way back.</summary>
    private bool UpgradeCard()
    {
        if (CardsToUpgrade().FirstOrDefault() is not { } card)
            return false;

        Think(actions: 4);
        hands.Upgrade(card);
        return true;
    }

    private IEnumerable<VantorCurrency> CardsToUpgrade() =>
        Currencies
            .GetAllVantorCurrencies()
            .Where(card => card.isUnlocked && !card.isMaxLevel && card.CanUpgrade())
            .Where(card => Learned >= (card.currencyType is VantorCurrencyType.Gang ? GoalsBeforeGang : GoalsBeforeCollections))
            .OrderByDescending(IsAskedFor);

    private bool IsAskedFor(VantorCurrency card) =>
        Season.goals.Any(goal =>
            goal?.goalData is GetUpgradesForSpecificCurrencyGoalData asked && asked.currencyId == card.upgradeableId
        );

    /// <summary>For the first goal, if there is money. Otherwise the next bonus that costs little beside it.</summary>
    private bool BuyCustomers()
    {
        if (IsSaving())
            return false;

        var asked = AskedCustomers();
        var limit = asked is { } goal ? Cheap * Cost(goal.Scheme, 1) : double.MaxValue;
        if (asked is { } first && first.Scheme.CanIncrementProgression(1))
            return Buy(first.Scheme, first.Missing);

        var bonuses =
            from scheme in Open
            let missing = scheme.CustomersToBonus()
            where missing > 0 && scheme.CanIncrementProgression(1) && Cost(scheme, 1) <= limit
            orderby Cost(scheme, missing)
            select (scheme, missing);
        return bonuses.Any() && Buy(bonuses.First().scheme, bonuses.First().missing);
    }

    /// <summary>Most people begin with the first slot's goal, and those who know such games with the cheapest.</summary>
    private (VantorScheme Scheme, int Missing)? AskedCustomers()
    {
        var asked = Season.goals.Where(goal => goal is { canClaim: false }).Select(AskedCustomers).OfType<(VantorScheme, int)>();
        return person.IsPractised
            ? asked.Cast<(VantorScheme Scheme, int Missing)?>().MinBy(one => Cost(one!.Value.Scheme, one.Value.Missing))
            : asked.Cast<(VantorScheme, int)?>().FirstOrDefault();
    }

    private (VantorScheme Scheme, int Missing)? AskedCustomers(IGoal? goal)
    {
        if (goal!.goalData is GetCustomersForSpecificBusinessGoalData specific)
        {
            var scheme = (VantorScheme)Season.GetBusiness(specific.businessId);
            if (scheme.businessSavedData.isPurchased)
                return (scheme, (int)goal.targetProgression - scheme.businessSavedData.progression);
        }

        if (goal.goalData is GetCustomersForBusinessesGoalData several)
        {
            var target = (int)several.amount;
            var next = Open.Where(scheme => scheme.businessSavedData.progression < target)
                .MinBy(scheme => Cost(scheme, target - scheme.businessSavedData.progression));
            if (next is not null)
                return (next, target - next.businessSavedData.progression);
        }

        return null;
    }

    private bool Buy(VantorScheme scheme, int most)
    {
        Think();
        var count = 1;
        while (count < most && Learned > 0 && scheme.CanIncrementProgression(count + 1))
            count++;
        hands.BuyCustomers(scheme, count);
        return true;
    }

    private bool IsSaving()
    {
        var prices =
            from scheme in Schemes
            where !scheme.businessSavedData.isAutomated && scheme.hasSchemeCard
            let isOpen = scheme.businessSavedData.isPurchased
            where
                isOpen
                    ? Learned >= GoalsBeforeAutopilot && scheme.MeetsAutomationUnlockRequirements()
                    : scheme.MeetsBothBuyUnlockRequirements()
            select isOpen ? scheme.costToAutomate : scheme.costToBuy;
        return prices.Any(price => price > game.Cash && price - game.Cash < Income * Patience.TotalSeconds);
    }

    private bool Collect()
    {
        if (Open.Where(scheme => scheme.CanCollect()).MaxBy(scheme => scheme.payoutCurrencyPerSecond) is not { } full)
            return false;

        Think();
        hands.Collect(full);
        return true;
    }

    private double Cost(VantorScheme scheme, int customers) =>
        session.Services.economy.GetIncrementProgressionCost(customers, scheme, true);

    private bool CanBuy() =>
        Schemes.Any(scheme => scheme.CanBuy() || scheme.CanAutomate())
        || Open.Any(scheme => scheme.CanIncrementProgression(1))
        || CardsToUpgrade().Any();

    private void Think(int actions = 1)
    {
        for (var action = 0; action < actions; action++)
            game.Pass(TimeForAction());
    }

    private TimeSpan TimeForAction() => TimeSpan.FromSeconds(double.Lerp(person.Least, person.Most, dice.NextDouble()));

    private void Read(TimeSpan time)
    {
        game.Pass(time);
        pace.Reading += time;
    }

    /// <summary>Each first copy of a card has its dialog.</summary>
    private void ReadNews()
    {
        while (newCards.TryDequeue(out var card))
            if (seen.Add(card))
                Read(NewDialog);
    }

    private void ReadScenes()
    {
        while (scenes.FirstOrDefault(scene => IsDue(scene) && !seen.Contains(scene.id)) is { } due)
        {
            seen.Add(due.id);
            Read(Line * due.frameDataIds.Length);
            if (due.plotpointFormat == (int)PlotpointSequenceFormat.FTUE)
                TakeLesson(due);
            pace.Note(due);
        }
    }

    /// <summary>A lesson has something done at each line.</summary>
    private void TakeLesson(IPlotpointSequenceData lesson)
    {
        foreach (var _ in lesson.frameDataIds)
            Read(TimeForAction());
        if (lesson == FirstLesson && Open[0].CanCollect())
            hands.Collect(Open[0]);
    }

    private bool IsDue(IPlotpointSequenceData scene) =>
        scene switch
        {
            EpisodeStartPlotpointSequenceData => true,
            GoalClaimedPlotpointSequenceData claimed => GoalIndex(claimed.slotIndex) > claimed.goalIndex,
            NumGoalsClaimedPlotpointSequenceData claimed => GoalsClaimed >= claimed.numGoals,
            GoalReadyToClaimPlotpointSequenceData ready => GoalIndex(ready.slotIndex) == ready.goalIndex
                && Season.goals[ready.slotIndex] is { canClaim: true },
            SchemeAvailablePlotpointSequenceData scheme => Season.GetBusiness(scheme.businessId).CanBuy(),
            AutomationAvailablePlotpointSequenceData scheme => Season.GetBusiness(scheme.businessId).CanAutomate(),
            AscensionAvailablePlotpointSequenceData => Season.CanAscend(),
            ManualTriggerPlotpointSequenceData => Season.CanAscend() || (Open.Length > 0 && scene == FirstLesson),
            _ => false,
        };

    private int GoalIndex(int slot) => Season.seasonSavedData.goalSequenceSavedData[slot].goalIndex;
}

/// <summary>How quick somebody is with the mouse.</summary>
/// <param name="Least">Seconds for an action, at least.</param>
/// <param name="Most">Seconds for an action, at most.</param>
/// <param name="SecondsToArrive">The terms, the title and the season's name.</param>
/// <param name="IsPractised">Whether they buy for the cheapest goal rather than the first.</param>
internal sealed record Person(double Least, double Most, double SecondsToArrive = 50, bool IsPractised = false);
