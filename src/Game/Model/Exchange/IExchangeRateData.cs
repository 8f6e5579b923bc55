namespace Vantor;

public interface IExchangeRateData : IStaticData
{
    double modifier { get; }

    IExchangeRate CreateExchangeRate();
}
