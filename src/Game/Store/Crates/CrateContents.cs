using Tessaro.Engine;

namespace Vantor;

/// <summary>What a crate's tile and dialog advertise.</summary>
public sealed class CrateContents(VantorGachaRewardData crate, ScreenServices services)
{
    public CrateContents(IProductData product, ScreenServices services)
        : this(FindCrate(product, services), services) { }

    public VantorGachaRewardData Crate => crate;

    /// <summary>The rarest last.</summary>
    public string[] HighlightedCards =>
        [
            .. Crate
                .highlightedCards.Where(services.currencyManager.IsVantorCurrency)
                .OrderBy(id =>
                    SortingUtilities.GetRarityOrderById(services.currencyManager.GetVantorCurrency(id).currencyData.rarityId)
                ),
        ];

    /// <summary>The most that one item pays of each currency and named card, with the player's present income and bonus.</summary>
    public Dictionary<string, double> GetMaxCurrencyValues()
    {
        var most = new Dictionary<string, double>();
        foreach (var item in Crate.gachaSlots.SelectMany(slot => slot.gachaItems))
        {
            var reward = services.dataManager.GetData<IRewardData>(item.rewardId);
            if (reward is CurrencyRewardData range)
                Note(range.currencyId, range.max);
            else if (reward is DynamicCurrencyRewardData income)
                Note(income.currencyId, income.GetAmount(services.userData, services.dataManager, services.economy));
        }

        var bonus = Crate.GetBonus(services.currencyManager, services.economy, services.rewardManager.content?.currentSeason);
        if (bonus.amount > 0)
            most[bonus.currencyId] = most.GetValueOrDefault(bonus.currencyId) + bonus.amount;
        return most;

        void Note(string currencyId, double amount) => most[currencyId] = Math.Max(amount, most.GetValueOrDefault(currencyId));
    }

    /// <summary>An "up to" entry for each highlighted currency that the crate pays. A card has no picture for it.</summary>
    public List<GachaCurrencyContentsView> AddCurrencyEntries(Lifetime lifetime, CrateContentsRow row)
    {
        var most = GetMaxCurrencyValues();
        var data = services.viewDataManager.Get<GachaCurrencyContentsViewData>();
        var shown = Crate.highlightedCurrencies.Where(id =>
            most.ContainsKey(id) && !services.currencyManager.IsVantorCurrency(id)
        );
        return row.Fill([.. shown], id =>
        {
            var entry = lifetime.AddView<GachaCurrencyContentsView>(services.viewManager, data, row.Transform);
            entry.Init(id, most[id], row.TextColour, services.viewDataManager);
            return entry;
        });
    }

    private static VantorGachaRewardData FindCrate(IProductData product, ScreenServices services) =>
        services.dataManager.GetData<IRewardData>(product.rewardId) switch
        {
            VantorGachaRewardData crate => crate,
            GachaRewardData => throw new NullReferenceException("Gacha must have an associated VantorGachaRewardData."),
            _ => throw new NullReferenceException("Product has no associated gacha reward."),
        };
}

/// <summary>The place for a few of the things that a crate holds, side by side.</summary>
public sealed class CrateContentsRow : Component
{
    /// <summary>The distance between the centres of two neighbours.</summary>
    [Authored]
    private float spacing = 124;

    /// <summary>If false, the first thing stands at the row's position, and the others to its right.</summary>
    [Authored]
    private bool centred = true;

    [Authored]
    public Colour TextColour { get; private set; } = Colour.White;

    /// <param name="add">Makes the view of one id, inside this row.</param>
    public List<T> Fill<T>(string[] ids, Func<string, T> add)
        where T : Component
    {
        var views = ids.Select(add).ToList();
        var first = centred ? -(views.Count - 1) / 2f : 0;
        for (var i = 0; i < views.Count; i++)
            views[i].Transform.Offset = new((first + i) * spacing, 0);
        return views;
    }
}
