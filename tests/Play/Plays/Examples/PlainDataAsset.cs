using Tessaro.Engine;

namespace Vantor.Play.Examples;

/// <summary>The smallest asset: values from a file, and no behaviour.</summary>
[Authored]
internal sealed class PlainDataAsset : DataAsset
{
    [Authored]
    public int x;

    [Authored]
    public List<int> listY = [];
}
