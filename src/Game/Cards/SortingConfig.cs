using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SortingConfig : DataAsset
{
    /// <summary>From the plainest to the most precious.</summary>
    [Authored]
    public string[] rarityIds { get; private set; } = [];
}
