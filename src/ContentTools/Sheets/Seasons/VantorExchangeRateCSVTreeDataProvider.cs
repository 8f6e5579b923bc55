using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorExchangeRateCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorExchangeRateData>(Text("dataName"), Key("ExchangeRate"), Double("modifier"));
