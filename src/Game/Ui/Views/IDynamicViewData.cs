namespace Vantor;

/// <summary>View data that isn't authored: it fills itself with the assets that belong to a record of the content.</summary>
public interface IDynamicViewData : IViewData
{
    string id { get; }

    /// <summary>Made for an event, whose own assets come first.</summary>
    bool isEvent { get; }

    void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent);

    void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent);
}
