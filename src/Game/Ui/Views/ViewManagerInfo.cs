namespace Vantor;

/// <param name="totalViewDatas">Those of which views were made since unused assets were last unloaded.</param>
public readonly record struct ViewManagerInfo(int totalActiveReferences, int totalViewDatas, int totalViews);
