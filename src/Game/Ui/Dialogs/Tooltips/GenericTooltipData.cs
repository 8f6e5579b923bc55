/*
 * Gives the generic tooltip a data type without fields of its own.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GenericTooltipData : ViewDataTemplate, ITooltipViewData;
