namespace Vantor;

/// <summary>An asset of a bundle that holds one content record.</summary>
public interface IGuidReferenceableAsset
{
    IStaticData record { get; }

    string id { get; }

    /// <summary>The type by which the record is meant to be known.</summary>
    Type dataType { get; }

    /// <summary>For authoring tools, after an asset was duplicated: replaces the record as its kind prescribes.</summary>
    void ResetId();
}
