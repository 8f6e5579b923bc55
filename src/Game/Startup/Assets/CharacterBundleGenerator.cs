namespace Vantor;

/// <summary>The bundle with the pictures of all characters.</summary>
public sealed class CharacterBundleGenerator : AssetBundleGeneratorBase
{
    public const string Bundle = $"{AssetBundleUtilities.GLOBAL_KEY}/{AssetBundleUtilities.CHARACTER_KEY}";

    public override IReadOnlyList<string> bundleList => [Bundle];
}
