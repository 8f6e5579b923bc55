namespace Vantor;

public class VantorCurrency
{
    public VantorCurrency(VantorCurrencyParameters parameters) => throw new NotImplementedException();
}
