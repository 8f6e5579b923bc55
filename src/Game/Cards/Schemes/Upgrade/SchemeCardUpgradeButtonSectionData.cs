using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeCardUpgradeButtonSectionData : ViewDataTemplate;
