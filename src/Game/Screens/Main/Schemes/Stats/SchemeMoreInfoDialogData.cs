/*
 * Adds no fields to the view template; only marks it as dialog data.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeMoreInfoDialogData : ViewDataTemplate, IDialogViewData;
