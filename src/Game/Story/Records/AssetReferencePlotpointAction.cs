namespace Vantor;

/// <summary>
/// Names a frame action in the asset bundles. It comes from a downloaded file: look it up, never open it as a path.
/// </summary>
public sealed record AssetReferencePlotpointAction(string guid, string path, string bundleToCheck = "");
