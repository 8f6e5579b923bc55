using Tessaro.Engine;

namespace Vantor;

public sealed class GetCardCheatController : CheatController
{
    [Authored]
    private InputField inputAmount = null!;

    [Authored]
    private Dropdown currencyDropdown = null!;

    private string[] idLookup = [];

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        idLookup =
        [
            .. services.currencyManager.GetAllVantorCurrencies().Select(card => card.upgradeableId).Order(StringComparer.Ordinal),
        ];
        currencyDropdown.Options =
        [
            .. idLookup.Select(id => $"{id.Replace("Currency", "")} - {services.viewDataManager.OfCard(id).localizedShortName}"),
        ];
    }

    public override void DoCheat()
    {
        if (NumberIn(inputAmount) is > 0 and var amount && idLookup.ElementAtOrDefault(currencyDropdown.Value) is { } id)
            Queue(new GetCardCheatAction(id, amount, services.currencyManager, services.timerService));
    }
}

public sealed class GetCardCheatAction(
    string currencyId,
    double amount,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : GetCurrencyCheatAction(currencyId, amount, currencyManager, timerService);
