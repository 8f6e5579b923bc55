using Tessaro.Engine;

namespace Vantor;

/// <summary>A new gang card's perk.</summary>
public class FtueNewCardModifierInfoSection : GenericDialogSectionBase
{
    [Authored]
    private FtueNewCardModifierInfo ftueNewCardModifierInfo = null!;

    [Authored]
    private FtueNewCardModifierInfoWithTitle ftueNewCardModifierInfoWithTitle = null!;

    /// <param name="showTitlePanel">For a perk that stands alone below its card.</param>
    public void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services, bool showTitlePanel)
    {
        ftueNewCardModifierInfo.Object.IsActiveSelf = !showTitlePanel;
        ftueNewCardModifierInfoWithTitle.Object.IsActiveSelf = showTitlePanel;
        var panel = showTitlePanel ? ftueNewCardModifierInfoWithTitle : ftueNewCardModifierInfo;
        panel.Init(data, card, services);
        height = panel.Transform.Size.Y;
    }
}
