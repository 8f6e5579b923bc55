/*
 * Declares an authored view-data type that adds no fields.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class VantorEventRewardsSummaryDialogData : ViewDataTemplate, IDialogViewData;
