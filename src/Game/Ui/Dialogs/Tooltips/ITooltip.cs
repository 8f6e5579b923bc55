namespace Vantor;

/// <summary>A popup that says something about an object beside it; see <see cref="ITooltipManager"/>.</summary>
public interface ITooltip : IPopup;
