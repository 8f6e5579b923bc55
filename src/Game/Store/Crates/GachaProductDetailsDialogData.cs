/*
 * Declares an authored data type for dialogs that adds no settings.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GachaProductDetailsDialogData : ViewDataTemplate, IDialogViewData;
