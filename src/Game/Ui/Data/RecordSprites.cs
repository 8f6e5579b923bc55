namespace Vantor;

/// <summary>The pictures of one content record. They are found by its asset name.</summary>
/// <param name="overrideInEvent">If true, the pictures of the event being played are tried first.</param>
public sealed class RecordSprites(IAssetManager assetManager, string assetName, bool overrideInEvent)
{
    /// <summary>A missing picture is logged, and shown as a placeholder.</summary>
    /// <param name="path">With "[NAME]" in place of the asset name.</param>
    public AssetReferenceSprite At(string path) =>
        DynamicViewDataUtilities.SetAssetReferenceSprite(
            assetManager,
            assetName,
            path,
            preferredWidth: 0,
            preferredHeight: 0,
            isOptional: false,
            overrideInEvent
        );
}
