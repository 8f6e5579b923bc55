namespace Vantor;

[GuidReferenceable(typeof(IExchangeRateData))]
public class ExchangeRateData : IExchangeRateData
{
    public ExchangeRateData() { }

    public ExchangeRateData(string id, double modifier)
    {
        this.id = id;
        this.modifier = modifier;
    }

    public ExchangeRateData(ExchangeRateData source)
        : this(NewId.Text(), source.modifier) { }

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double modifier { get; set; }

    public bool isContentSpecific => true;

    public static ExchangeRateData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();

    public IExchangeRate CreateExchangeRate() => new ExchangeRate(this);
}
