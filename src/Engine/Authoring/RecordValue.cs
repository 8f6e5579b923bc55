/*
 * Makes a new record on each call and applies its assignments in their order.
 */
namespace Tessaro.Engine;

internal sealed class RecordValue(AuthoredClass record) : AuthoredValue
{
    public List<Assignment> Assignments { get; } = [];

    public AuthoredClass Class => record;

    public override object Make(Making making)
    {
        var made = record.Make();
        foreach (var assignment in Assignments)
            assignment.Apply(made, making);
        // The mark makes the copiers copy this asset with its owner instead of sharing it.
        if (made is DataAsset asset)
            asset.IsInline = true;
        return made;
    }
}
