using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class UpdateRequiredDialogData : DataAsset
{
    [Authored]
    public LocalizableString title { get; private set; } = null!;

    [Authored]
    public LocalizableString body { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLabel { get; private set; } = null!;
}
