using Tessaro.Engine;

namespace Vantor;

/// <summary>The perk's section, in a layout that has a heading.</summary>
public sealed class FtueNewCardModifierInfoSectionWithTitle : FtueNewCardModifierInfoSection
{
    [Authored]
    public Label titleLabel { get; private set; } = null!;
}
