namespace Vantor;

/// <summary>A record of the game's content. All players share it, so it must not change after it was read.</summary>
public interface IStaticData
{
    /// <summary>Unique among the records of its type.</summary>
    string id { get; }

    /// <summary>Whether each content (the main game, an event) keeps its own state of this record.</summary>
    bool isContentSpecific { get; }

    /// <summary>A player's new state of this record. Records without a state throw <see cref="NotImplementedException"/>.</summary>
    ISavedData CreateSavedData();
}

public interface IVantorStaticData : IStaticData
{
    /// <summary>The name of the record's row in the content sheets.</summary>
    string dataName { get; }

    /// <summary>The name of the record's art; null where a record has none.</summary>
    string? assetName { get; }
}
