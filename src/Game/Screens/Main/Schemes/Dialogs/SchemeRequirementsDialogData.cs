/*
 * Gives the requirements dialog its own data type, without further members.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeRequirementsDialogData : ViewDataTemplate, IDialogViewData;
