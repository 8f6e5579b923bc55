namespace Vantor;

/// <summary>The view data of a tooltip.</summary>
public interface ITooltipViewData : IViewData;
