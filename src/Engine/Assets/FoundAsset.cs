/*
 * Pairs an index entry with the bundle that its file is read from.
 */
namespace Tessaro.Engine;

internal readonly record struct FoundAsset(AssetBundle Bundle, AssetEntry Entry)
{
    public string Name => Entry.name;
}
