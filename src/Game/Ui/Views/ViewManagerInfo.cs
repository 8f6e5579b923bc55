namespace Vantor;

/// <param name="totalViewDatas">The view data used since unused assets were last unloaded.</param>
public readonly record struct ViewManagerInfo(int totalActiveReferences, int totalViewDatas, int totalViews);
