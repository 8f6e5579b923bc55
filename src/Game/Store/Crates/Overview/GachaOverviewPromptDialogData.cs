/*
 * An authored data type for a dialog, with no settings added.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GachaOverviewPromptDialogData : ViewDataTemplate, IDialogViewData;
