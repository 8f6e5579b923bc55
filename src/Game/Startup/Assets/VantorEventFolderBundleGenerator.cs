namespace Vantor;

/// <summary>The bundles of a folder that belong to events.</summary>
public sealed class VantorEventFolderBundleGenerator(string folder) : VantorFolderBundleGenerator(folder)
{
    protected override bool Makes(string bundle) => !ShippedAssets.IsGlobal(bundle);
}
