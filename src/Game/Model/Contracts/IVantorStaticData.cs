namespace Vantor;

public interface IVantorStaticData : IStaticData
{
    /// <summary>The name of the record's row in the content sheets.</summary>
    string dataName { get; }

    /// <summary>The name of the record's art; null where a record has none.</summary>
    string? assetName { get; }
}
