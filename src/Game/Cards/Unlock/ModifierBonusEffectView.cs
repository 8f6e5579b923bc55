namespace Vantor;

/// <summary>The confetti behind a total that has just grown.</summary>
public sealed class ModifierBonusEffectView : ViewTemplate;
