/*
 * Gives the odds dialog an authored data type without added settings.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GachaProductOddsDialogData : ViewDataTemplate, IDialogViewData;
