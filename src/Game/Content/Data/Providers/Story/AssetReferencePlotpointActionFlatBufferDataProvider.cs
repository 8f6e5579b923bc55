/*
 * Reads an action's asset reference as three texts: guid, path and bundle to check.
 */
namespace Vantor;

public sealed class AssetReferencePlotpointActionFlatBufferDataProvider()
    : FlatBufferDataProvider<AssetReferencePlotpointAction>(row =>
        new(row.Text(0, action => action.guid), row.Text(1, action => action.path), row.Text(2, action => action.bundleToCheck))
    );
