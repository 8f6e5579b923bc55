using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ViewDataTests : IDisposable
{
    private readonly TestUi ui = new();
    private readonly DataManager data = new();
    private readonly ViewDataManager viewData = new();

    public ViewDataTests()
    {
        data.Load(null);
        viewData.Load(data, AssetManager.Instance, null);
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void One_of_a_kind_and_lists_are_found_by_the_type_under_which_they_were_added()
    {
        var (first, second) = (new Tile("a"), new Tile("b"));
        viewData.Add(typeof(Tile), first, overwrite: false);
        Assert.Throws<ArgumentException>(() => viewData.Add(typeof(Tile), second, overwrite: false));
        viewData.Add(typeof(Tile), second, overwrite: true);
        Assert.Same(second, viewData.Get<Tile>());
        Assert.Null(viewData.TryGet<EventTile>());
        Assert.Throws<KeyNotFoundException>(() => viewData.Get<EventTile>());
        Assert.Throws<KeyNotFoundException>(() => viewData.Get<Tile>(_ => true));

        viewData.Append<Tile>(first);
        viewData.Append<Tile>(second);
        viewData.Override(typeof(Tile), new EventTile("a"));
        Assert.Equal(["b", "event a"], viewData.GetAll<Tile>(_ => true).Select(tile => tile.Name));
    }

    [Fact]
    public void An_event_brings_its_own_pictures_and_borrows_the_rest()
    {
        const string Cards = "SpriteAtlases/Cards/";
        data.AddData("Currency7", new VantorSimpleCurrencyData { id = "Currency7", assetName = "Ticket" });
        ui.Stage.Get<AssetLibrary>()
            .Open(
                TestBundle.Make(
                    ("Assets/AssetBundles/_Global/" + Cards + "CardTicket.png", ""),
                    ("Assets/AssetBundles/_Global/" + Cards + "CardTicket_Mini.png", ""),
                    ("Assets/AssetBundles/Fair/event/" + Cards + "CardTicket.png", "")
                ),
                "cards"
            );

        DynamicViewDataUtilities.SetEventContentId("Fair");
        var ofEvent = viewData.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>("Currency7", overrideInEvent: true);
        var usual = viewData.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>("Currency7", overrideInEvent: false);

        Assert.NotSame(ofEvent, usual);
        Assert.Same(
            ofEvent,
            viewData.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>("Currency7", overrideInEvent: true)
        );
        Assert.Equal(
            "Fair.Currency7.name",
            DynamicViewDataUtilities.GetLocalizationGuid("Currency7.name", overrideInEvent: true).guid
        );

        string Path(string file, bool inEvent) =>
            DynamicViewDataUtilities
                .SetAssetReferenceSprite(AssetManager.Instance, "Ticket", Cards + file, 0, 0, isOptional: false, inEvent)
                .path;
        Assert.Equal("Assets/AssetBundles/Fair/event/SpriteAtlases/Cards/CardTicket.png", Path("Card[NAME].png", inEvent: true));
        Assert.Equal("Assets/AssetBundles/_Global/SpriteAtlases/Cards/CardTicket.png", Path("Card[NAME].png", inEvent: false));
        Assert.Equal(
            "Assets/AssetBundles/_Global/SpriteAtlases/Cards/CardTicket_Mini.png",
            Path("Card[NAME]_Mini.png", inEvent: true)
        );

        ui.Log.Clear();
        Assert.Equal(DynamicViewDataUtilities.MISSING_SPRITE_PATH, Path("[NAME]CardIcon.png", inEvent: true));
        Assert.Equal(
            "Could not find Sprite for data: Ticket at path: Assets/AssetBundles/_Global/SpriteAtlases/Cards/TicketCardIcon.png",
            ui.Log.Single()
        );
    }

    [Fact]
    public void Authored_view_data_are_found_by_themselves_and_those_of_an_event_take_their_place()
    {
        const string View = "<TestDialog/>";
        var library = ui.Stage.Get<AssetLibrary>();
        library.Add("One.xml", $"<TestDialogData>{View}</TestDialogData>");
        library.Add("Tips.xml", $"<records><TestTooltipData>{View}</TestTooltipData></records>");
        new EntitiesDataBase(library.Bundles).Load(viewData);
        var usual = viewData.Get<TestDialogData>();
        Assert.NotNull(viewData.Get<TestTooltipData>());

        var index = new[] { library.Bundles[0] };
        library.Add("Assets/AssetBundles/Fair/event/One.xml", $"<TestDialogData>{View}</TestDialogData>");
        new EntitiesDatabaseViewDataOverride(index).Override(viewData);
        Assert.NotSame(usual, viewData.Get<TestDialogData>());
        Assert.Contains("Fair/event", viewData.Get<TestDialogData>().GetAssetReference().asset!.Name, StringComparison.Ordinal);
    }

    [Fact]
    public void What_joined_a_list_while_the_game_ran_is_gone_after_a_restart()
    {
        var library = ui.Stage.Get<AssetLibrary>();
        library.Add("Beer.xml", "<RewardAnimationViewData currency='Beer'><TestDialog/></RewardAnimationViewData>");
        var authored = new EntitiesDataBase(library.Bundles);
        authored.Load(viewData);
        viewData.Append<RewardAnimationViewData>(new RewardAnimationViewData());

        viewData.Load(data, AssetManager.Instance, null);
        authored.Load(viewData);
        Assert.Equal("Beer", viewData.GetAll<RewardAnimationViewData>(_ => true).Single().id);
    }

    [Theory]
    [InlineData(BackendResponseError.None, false)]
    [InlineData(BackendResponseError.ConnectionLoss, false)]
    [InlineData(BackendResponseError.Unknown, true)]
    [InlineData(BackendResponseError.InvalidEvent, true)]
    [InlineData(BackendResponseError.NetworkError, true)]
    [InlineData(BackendResponseError.ConnectionLoss | BackendResponseError.NetworkError, true)]
    public void Every_error_but_a_lost_connection_is_fatal(BackendResponseError code, bool isFatal) =>
        Assert.Equal(isFatal, new ErrorDialogData().IsFatal(code));

    private class Tile(string name) : IViewData
    {
        public virtual string Name => name;

        public AssetReferencePrefab GetAssetReference() => new();
    }

    private sealed class EventTile(string name) : Tile(name), IViewDataOverrider
    {
        public override string Name => $"event {base.Name}";

        public bool WillOverrideSelector(IViewData viewData) => viewData is Tile tile && tile.Name == base.Name;
    }
}
