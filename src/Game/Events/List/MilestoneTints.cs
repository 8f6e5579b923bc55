/*
 * Supplies the default colours of prize pages, which PreShowViewData inherits.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The colours of a page of prizes.</summary>
[Authored]
public abstract class MilestoneTints : DataAsset
{
    /// <summary>
    /// This and the uncomplete tint start out equal, so the two states differ in panel colour only
    /// where one is changed.
    /// </summary>
    public Colour milestonePanelCompleteTint = Colour.Parse("#3D3D3D");
    public Colour milestonePanelUncompleteTint = Colour.Parse("#3D3D3D");
    public Colour milestoneTextTint = Colour.White;
    public Colour milestoneBGSideTint = Colour.Parse("#2E2E2E");
    public Colour milestoneBGMiddleTint = Colour.Parse("#3D3D3D");
    public Colour bonusBGSideTint = Colour.Parse("#2E2E2E");
    public Colour bonusBGMiddleTint = Colour.Parse("#3D3D3D");
    public Colour bonusTextTint = Colour.Parse("#FFEA35");
}
