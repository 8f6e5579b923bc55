namespace Vantor;

/// <summary>View data without a file. It looks up the assets that belong to a content record.</summary>
public interface IDynamicViewData : IViewData
{
    string id { get; }

    /// <summary>True if it was made for an event, whose own assets are tried first.</summary>
    bool isEvent { get; }

    void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent);

    void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent);
}
