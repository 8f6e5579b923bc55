/*
 * Gives the sheet its own view data type, without further members.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class PracticePurchaseSheetData : ViewDataTemplate, IDialogViewData;
