/*
 * Gives the confirmation dialog a view data type, without members of its own.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class DeleteAccountConfirmationDialogData : ViewDataTemplate, IDialogViewData;
