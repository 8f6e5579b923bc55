/*
 * Pairs tooltips with an input flag; copies share the same list.
 */
namespace Vantor;

public readonly record struct TooltipManagerInfo(IReadOnlyList<ITooltip> tooltips, bool inputIsBlocked);
