using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

/// <summary>The checks that every play relies on do fail when they should, and say where.</summary>
public sealed class CheckTests
{
    private static readonly Dictionary<string, Action<Player>> Mistakes = new()
    {
        ["The server corrected Currency1.amount"] = player =>
        {
            player.Services.currencyManager.GetCurrency(CurrencyIds.Eggs).Set(9999);
            player.Wait(10); // until a payout gives the game a batch to send
        },
        ["The server refused service/nothing"] = player =>
            player.Services.backendManager.MakeServiceCallAsync("service/nothing", null, _ => { }, (_, _) => { }),
        ["never called \"saveUsr\""] = player => player.Server.Fail("saveUsr"),
        ["the view manager still has it"] = player =>
            player.Services.viewManager.Add<InputBlockerView>(player.Services.viewDataManager.Get<InputBlockerViewData>(), view =>
                view.Object.Destroy()
            ),
        ["the layer manager still has it"] = player =>
        {
            var (set, label) = (new LayerableComponentSet(), AddLabel(player, default));
            set.Add(label);
            player.Services.layerManager.Add(set, 0);
            label.Object.Destroy();
        },
        ["the update manager still has it"] = player => player.Services.globalUpdateManager.AddToUpdate(Destroyed()),
        ["the timer service still has it"] = player => player.Services.timerService.Subscribe(Destroyed(), 100, out _, true),
        ["has come up under the mouse, where something else was clicked"] = player =>
        {
            player.TapAt(0.5f, 0.5f);
            player.Services.ShowCardDetails(player.Card(CardIds.Founder));
            MovePriceTo(player, Vector2.Zero);
        },
        ["upgradeButton lies where the tabs were"] = player =>
        {
            player.Stage.Post(() => player.Services.ShowCardDetails(player.Card(CardIds.Founder)));
            player.Wait(1); // it opens by itself
            MovePriceTo(player, player.Find("homeButton").Transform.WorldBounds.Centre);
        },
        ["sticks out of the window"] = player => player.CheckShapes(AddLabel(player, new Vector2(0, 600)).Object),
        ["is too long for"] = player => player.CheckShapes(AddLabel(player, default, "Far more than fits on this label").Object),
        ["shows \"MISSING LOCALIZATION\""] = player => Show(player, new LocalizableString("No.such.text")),
        ["shows \"Shared.help\""] = player => Show(player, "Shared.help"),
        ["shows \"Open Currency101\""] = player => Show(player, "Open Currency101"),
        ["shows \"Level {0}\""] = player => Show(player, "Level {0}"),
        ["shows the placeholder"] = player =>
        {
            var picture = player.Services.assetManager.GetAsset<Picture>(DynamicViewDataUtilities.MISSING_SPRITE_PATH);
            player.See<CurrencyDataInfo>().SetCurrencySprite(picture);
            player.Wait(1);
        },
        ["Character_Placeholder"] = player => ShowView(player, "Mockups/Character_Placeholder.prefab"),
        ["Scheme_Placeholder"] = player => ShowView(player, "Placeholders/Scheme_Placeholder.prefab"),
        ["CheckTests.cs:line"] = player => player.Stage.Post(() => throw new InvalidOperationException("Thrown inside a frame")),
    };

    public static TheoryData<string> Messages => [.. Mistakes.Keys];

    [Theory]
    [MemberData(nameof(Messages))]
    public void A_mistake_fails_the_play(string message)
    {
        using var player = new Player(nameof(CheckTests));
        player.Start(Saves.AfterTutorial);

        Assert.Contains(message, Assert.Throws<PlayFailedException>(() => player.Run(Mistakes[message])).Message);
    }

    private static void MovePriceTo(Player player, Vector2 place)
    {
        player.SetAmount(CurrencyIds.Beer, 1e6);
        player.SetAmount(CardIds.Founder, 500);
        player.Wait(1);
        var (window, price) = (player.See<CardDetailsDialog>().Transform, player.Find("upgradeButton").Transform);
        window.Offset += Screen.UnitsPerWorldUnit * (place - price.WorldBounds.Centre);
        player.Wait(1);
    }

    private static void Show(Player player, string text)
    {
        AddLabel(player, default, text);
        player.Wait(1);
    }

    private static void ShowView(Player player, string path)
    {
        var template = player.Services.assetManager.GetAsset<ObjectTemplate>($"Assets/AssetBundles/_Global/{path}")!;
        template.Make(player.Stage.Get<Screen>().Canvas);
        player.Wait(1);
    }

    private static Label AddLabel(Player player, Vector2 place, string text = "Hi")
    {
        var label = new SceneObject("label", player.Stage.Get<Screen>().Canvas).Add(new Label { Text = text, FontSize = 30 });
        (label.Transform.Size, label.Transform.Offset) = (new Vector2(100, 50), place);
        return label;
    }

    private static Ticker Destroyed()
    {
        var ticker = new SceneObject("ticker").Add<Ticker>();
        ticker.Object.Destroy();
        return ticker;
    }

    private sealed class Ticker : Component, IUpdateable, ITimerListener
    {
        public void DoUpdate(float delta, float unscaledDelta) { }

        public void UpdateProgression(float progression) { }

        public void OnTimerEnded(int count) { }

        public void OnUnsubscribe() { }
    }
}
