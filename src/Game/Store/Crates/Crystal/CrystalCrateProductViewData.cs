using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CrystalCrateProductViewData : GachaProductHalfWidthViewData
{
    [Authored]
    public CrystalCrateArt standardArt { get; private set; } = new();

    [Authored]
    public CrystalCrateArt eventArt { get; private set; } = new();
}
