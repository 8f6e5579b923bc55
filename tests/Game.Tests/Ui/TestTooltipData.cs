using Tessaro.Engine;

namespace Vantor.Tests;

[Authored]
internal sealed class TestTooltipData : ViewDataTemplate, ITooltipViewData;
