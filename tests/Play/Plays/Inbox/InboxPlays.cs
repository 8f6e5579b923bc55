using System.Numerics;
using System.Text.Json.Nodes;

namespace Vantor.Play;

public static class InboxPlays
{
    [Play("Gifts, announcements and crates of the inbox are shown one after the other, and paid once")]
    public static void Inbox(Player player)
    {
        player.Start(Saves.Season3);
        var (eggs, cards) = (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CardIds.BottleReturns));
        var many = new Dictionary<string, double>
        {
            [CardIds.BottleReturns] = 12,
            [CurrencyIds.Eggs] = 50,
            [CurrencyIds.Beer] = 1200,
            ["Currency3"] = 5_000_000,
            [CardIds.Founder] = 2,
            [CardIds.Salesman] = 4,
            [CardIds.DumpsterDiving] = 3,
        };
        Send(player, inbox =>
        {
            inbox.Send(MessageQueueType.credit, "Head Office was shut for a day. Please accept the whole van.", many);
            inbox.Send(MessageQueueType.global, "The alley is swept on Tuesday. Hide everything.", Eggs(999));
            inbox.Send(
                MessageQueueType.purchase,
                "This crate was addressed to somebody else.",
                Eggs(7),
                new JsonObject { ["rewardType"] = "gacha", ["rewardId"] = "Reward712" }
            );
        });

        player.See("A Parcel for You");
        player.See("x12");
        player.Wait(1);
        Assert.Equal(0, player.Find("gifts/scroller/rows").Transform.LocalPosition.Y, 0.5f); // the first gift isn't cut off
        player.CheckShapes<MessageQueueItemDialog>();
        player.Drag("scroller", new Vector2(0, 200));
        player.Shot("scrolled");
        Assert.Equal(eggs, player.AmountOf(CurrencyIds.Eggs));
        player.TapAt(0.5f, 0.03f);

        player.See("swept on Tuesday");
        Assert.Equal((eggs + 50, cards + 12), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CardIds.BottleReturns)));
        player.Wait(0.5f);
        Assert.False(player.Sees("999"), "An announcement pays nothing, so it must promise nothing.");
        player.Shot("announcement");
        player.Escape();

        player.See("Borrowed Suitcase");
        player.Wait(1);
        player.CheckShapes<MessageQueueItemDialog>("rays");
        player.Tap("closeButton");
        player.SeeNo<MessageQueueItemDialog>();
        player.OpenCrate();

        player.CloseAndRestart();
        player.Wait(1);
        Assert.False(player.Sees<MessageQueueItemDialog>());
        Assert.Equal(eggs + 57, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A message that is open when the game is killed comes again")]
    public static void InboxAfterKill(Player player)
    {
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        Send(player, inbox => inbox.Send(MessageQueueType.purchase, "Your eggs.", Eggs(80)));
        player.See("A Letter for You");

        player.KillAndRestart();
        player.See("Your eggs.");
        player.Tap("closeButton");
        player.SeeNo<MessageQueueItemDialog>();
        Assert.Equal(eggs + 80, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A crate from the inbox waits until the player has closed the card that lay under the letter")]
    public static void CrateUnderCard(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        player.TapOver(
            player.See<CardScreenView>().Object.GetBelow<CardView>().First(card => card.currency is { isUnlocked: true }).Object
        );
        player.See<CardDetailsDialog>();
        ReceiveCrate(player);
        player.Wait(1);
        player.Shot("card");
        Assert.False(player.Sees<GachaRewardsView>(), "The crate opens beneath the card.");

        player.Escape();
        player.OpenCrate();
    }

    [Play("A crate from a letter that lies over the fire's question or the fair's invitation opens before the player leaves")]
    public static void CrateBeforeLeaving(Player player)
    {
        player.Start(Saves.BeforeThirdFire);
        player.Tap("ascendButton");
        Leave("ConfirmButton");
        player.See<DumpsterFireRewardView>();

        player.Start(Saves.Season3);
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.Tap("fairBubble");
        Leave("entryButton");
        player.WaitForFair();

        void Leave(string button)
        {
            player.WaitUntil(() => player.CanTap(button), button);
            ReceiveCrate(player);
            player.Tap(button);
            player.OpenCrate();
            player.SeeCardsThrough();
        }
    }

    [Play("A letter of any length can be read to its end, and its dialog stays as large as always")]
    public static void LongLetter(Player player)
    {
        const string Sentence = "We have counted the bottles again, and this time two of them were ours. ";
        player.Start(Saves.Season3);
        var scales = new List<float>();
        foreach (var sentences in new[] { 1, 17, 36 })
        {
            Send(player, inbox =>
                inbox.Send(MessageQueueType.credit, string.Concat(Enumerable.Repeat(Sentence, sentences)) + "The end.", Eggs(1))
            );
            var letter = player.See<MessageQueueItemDialog>();
            player.Wait(1);
            scales.Add(letter.Transform.LocalScale.Y);
            player.Shot($"{sentences} sentences");
            if (sentences > 1)
                player.Drag("GenericDialogText/scroller", new Vector2(0, 6000));
            player.Wait(1);
            player.Shot("end");
            player.Tap("closeButton");
            player.SeeNo<MessageQueueItemDialog>();
        }

        Assert.All(scales, scale => Assert.Equal(scales[0], scale, 0.02f));
    }

    [Play("After a long absence a dozen letters wait, and each is shown and paid once")]
    public static void FullInbox(Player player)
    {
        const int letters = 14;
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        Send(player, inbox =>
        {
            for (var i = 1; i <= letters; i++)
                inbox.Send(MessageQueueType.credit, $"Letter {i}.", Eggs(i));
        });
        for (var i = 1; i <= letters; i++)
        {
            player.See($"Letter {i}.");
            player.Tap("closeButton");
            player.SeeNo($"Letter {i}.");

            // Every reply repeats what the server takes for unread. This one comes before the next batch is sent.
            player.Services.backendManager.MakeServiceCallAsync(EventManager.GET_EVENT_DATA_SERVICE_CALL, null, null);
            player.Wait(0.2f);
        }

        player.Minimise(TimeSpan.FromMinutes(1));
        player.Wait(2);
        Assert.False(player.Sees<MessageQueueItemDialog>());
        Assert.Equal(eggs + letters * (letters + 1) / 2, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A reply that was long under way doesn't bring back a letter that was read and paid since")]
    public static void LateReply(Player player)
    {
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        Send(player, inbox => inbox.Send(MessageQueueType.credit, "Your eggs.", Eggs(80)));
        player.See("Your eggs.");
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.Server.Delay(EventManager.GET_EVENT_DATA_SERVICE_CALL, 4, times: 1);
        player.Services.backendManager.MakeServiceCallAsync(EventManager.GET_EVENT_DATA_SERVICE_CALL, null, null);
        player.Wait(0.2f);

        player.Tap("closeButton");
        for (var batches = 0; batches < 3; batches++)
        {
            player.Tap("buyProgressButton");
            player.Services.actionManager.ForceProcessQueue(null);
            player.Wait(1);
        }

        player.Wait(3);
        Assert.False(player.Sees<MessageQueueItemDialog>());
        Assert.InRange(player.AmountOf(CurrencyIds.Eggs) - eggs, 80, 2 * 80 - 1); // a bonus for the customers may pay some, too
    }

    [Play("A message that comes while the dumpster burns is shown in the next season")]
    public static void InboxAfterFire(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.LightFire();
        Send(player, inbox => inbox.Send(MessageQueueType.purchase, "Your eggs.", Eggs(80)));
        player.PutOutFire();
        player.TakeFireRewards();
        Assert.False(player.Sees<MessageQueueItemDialog>());
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.LeaveFire();

        player.See("Your eggs.");
        player.Tap("closeButton");
        player.SeeNo<MessageQueueItemDialog>();
        player.Wait(1);
        Assert.False(player.Sees<MessageQueueItemDialog>());
        Assert.Equal(eggs + 80, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A letter that comes just after the fair has closed waits for the alley, which pays it")]
    public static void InboxAfterFair(Player player)
    {
        player.Start(Saves.InEvent);
        var (eggs, end) = (player.AmountOf(CurrencyIds.Eggs), player.FairRound().End);
        player.MinimiseUntil(end.AddSeconds(-20));
        player.LetPass(end - player.Stage.Clock.UtcNow);
        player.Server.WithPlayer(record => record.Inbox.Send(MessageQueueType.purchase, "Your eggs.", Eggs(80)));
        player.See<VantorEventEndDialog>();
        player.Wait(5);
        player.Shot("closed");
        Assert.False(player.Sees("Your eggs."));

        player.Tap("goHomeButton");
        player.WaitLongFor(() => player.Sees("Your eggs."), "the letter");
        player.Wait(1);
        player.Tap("closeButton");
        player.SeeNo<MessageQueueItemDialog>();
        Assert.Equal(eggs + 80, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A parcel with a card or in a crate that the game no longer has still brings the rest")]
    public static void GoneSince(Player player)
    {
        player.Start(Saves.Season3);
        player.ExpectError("GoneSince");
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        var gifts = new Dictionary<string, double> { ["GoneSince"] = 1, [CurrencyIds.Eggs] = 7 };
        Send(player, inbox =>
        {
            inbox.Send(MessageQueueType.purchase, "Your order is here.", gifts);
            inbox.Send(
                MessageQueueType.purchase,
                "Your crate is here.",
                gifts,
                new() { ["rewardType"] = "gacha", ["rewardId"] = "GoneSince" }
            );
        });
        foreach (var text in new[] { "Your order", "Your crate" })
        {
            player.See(text);
            player.Wait(1);
            player.Shot(text);
            player.Tap("closeButton");
        }

        player.SeeNo<MessageQueueItemDialog>();
        player.Wait(1);
        player.Shot("after");
        player.Tap("storeButton");
        player.See<StoreScreenView>();

        player.CloseAndRestart();
        player.Wait(1);
        Assert.False(player.Sees<MessageQueueItemDialog>());
        Assert.Equal(eggs + 14, player.AmountOf(CurrencyIds.Eggs));
    }

    private static Dictionary<string, double> Eggs(long amount) => new() { [CurrencyIds.Eggs] = amount };

    /// <summary>Messages come with the next reply, so the game is made to ask something.</summary>
    private static void ReceiveCrate(Player player)
    {
        Send(player, inbox =>
            inbox.Send(
                MessageQueueType.credit,
                "This crate was addressed to somebody else.",
                Eggs(7),
                new JsonObject { ["rewardType"] = "gacha", ["rewardId"] = "Reward712" }
            )
        );
        player.See("addressed to somebody");
        player.Tap("closeButton");
        player.SeeNo<MessageQueueItemDialog>();
    }

    private static void Send(Player player, Action<Server.Inbox> send)
    {
        player.Server.WithPlayer(account => send(account.Inbox));
        player.Minimise(TimeSpan.FromSeconds(1));
    }
}
