using Vantor.Server;

namespace Vantor.Play;

/// <summary>A gain out of nowhere that the game and the play's server both count, as they count a goal's reward.</summary>
internal sealed class GiftAction(string currencyId, double amount, GameServices services) : IAction
{
    public string currencyId = currencyId;
    public double amount = amount;
    public long timestamp = services.timerService.GetUnixTimeStampInMilliseconds();

    public static void Give(PlayServer server, GameServices services, string currencyId, double amount)
    {
        var rules = server.Game.Features.Rules;
        if (!rules.Names.Contains(nameof(GiftAction)))
            rules.Add<GiftAction>(Repeat);
        services.actionManager.QueueAction(new GiftAction(currencyId, amount, services));
    }

    public void Do() => services.currencyManager.AddCurrencyAmount(currencyId, amount);

    private static void Repeat(BatchReplay replay, SentAction action) =>
        replay.Game.Currencies.AddCurrencyAmount(action.Text(nameof(currencyId)), action.Number(nameof(amount)));
}
