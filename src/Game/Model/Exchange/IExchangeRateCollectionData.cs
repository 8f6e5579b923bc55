namespace Vantor;

public interface IExchangeRateCollectionData
{
    IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager);

    bool HasExchangeRateData(string exchangeRateId);
}
