namespace Vantor;

/// <summary>The bundles of a folder that every start needs, except the characters.</summary>
public class VantorFolderBundleGenerator(string folder) : FolderBundleGenerator(folder)
{
    public sealed override IReadOnlyList<string> bundleList => [.. base.bundleList.Where(Makes)];

    protected virtual bool Makes(string bundle) => ShippedAssets.IsGlobal(bundle) && bundle != CharacterBundleGenerator.Bundle;
}
