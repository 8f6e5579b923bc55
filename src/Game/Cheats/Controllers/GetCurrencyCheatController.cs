using Tessaro.Engine;

namespace Vantor;

public sealed class GetCurrencyCheatController : CheatController
{
    [Authored]
    private InputField inputAmount = null!;

    [Authored]
    private string currencyId = null!;

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        inputAmount.Filter = letter => char.IsAsciiDigit(letter) || letter is '+' or '-' or 'e' or 'E';
        inputAmount.Changed += text => inputAmount.Text = text.ToUpperInvariant();
        button.SetEnabled(services.currencyManager.HasCurrency(currencyId));
    }

    public override void DoCheat()
    {
        if (NumberIn(inputAmount) is { } amount)
            Queue(new GetCurrencyCheatAction(currencyId, amount, services.currencyManager, services.timerService));
    }
}

/// <summary>A negative amount takes away, down to nothing.</summary>
public class GetCurrencyCheatAction(
    string currencyId,
    double amount,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : CheatAction(timerService)
{
    public string currencyId = currencyId;
    public double amount = amount;

    public override void Do()
    {
        if (amount >= 0)
            currencyManager.AddCurrencyAmount(currencyId, amount);
        else
            currencyManager.RemoveCurrencyAmount(currencyId, Math.Min(-amount, currencyManager.GetCurrencyAmount(currencyId)));
    }
}
