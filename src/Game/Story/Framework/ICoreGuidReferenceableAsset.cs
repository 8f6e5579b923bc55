namespace Tessaro.Services.Plotpoints;

/// <summary>An authored asset that others name by its id.</summary>
public interface ICoreGuidReferenceableAsset
{
    string id { get; }

    /// <summary>The type under which it is filed.</summary>
    Type dataType { get; }

    /// <summary>For authoring tools, after the asset was duplicated.</summary>
    void ResetId();
}
