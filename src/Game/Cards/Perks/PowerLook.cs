using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>How <see cref="GangPerkInfoDialog"/> presents one power.</summary>
[Authored]
public sealed class PowerLook
{
    [Authored]
    public string category { get; private set; } = null!;

    [Authored]
    public LocalizableString description { get; private set; } = null!;

    /// <summary>Who is named as the source of the power when the dialog isn't about one card.</summary>
    [Authored]
    public LocalizableString character { get; private set; } = null!;

    [Authored]
    public Picture panel { get; private set; } = null!;

    [Authored]
    public Picture branding { get; private set; } = null!;

    /// <summary>Stands before the bonus.</summary>
    [Authored]
    public Picture icon { get; private set; } = null!;

    [Authored]
    public Colour midTint { get; private set; }

    [Authored]
    public Colour lightTint { get; private set; }

    /// <summary>The height of the dialog without its button.</summary>
    [Authored]
    public float height { get; private set; }
}
