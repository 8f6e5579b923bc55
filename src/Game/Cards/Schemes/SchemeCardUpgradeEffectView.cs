namespace Vantor;

/// <summary>The upgrade effect in the size of a scheme's card.</summary>
public sealed class SchemeCardUpgradeEffectView : CardUpgradeEffectView;
