namespace Vantor;

/// <summary>The confetti behind a new card.</summary>
public sealed class CardUnlockDialogTitleEffectView : ViewTemplate;
