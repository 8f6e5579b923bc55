/*
 * Gives the generic dialog a data type without fields of its own.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GenericDialogData : ViewDataTemplate, IDialogViewData;
