namespace Vantor;

/// <summary>Twinkles around a new card once the confetti has fallen.</summary>
public sealed class CardUnlockSparkleView : ViewTemplate;
