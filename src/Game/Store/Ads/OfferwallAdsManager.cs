namespace Vantor;

/// <summary>Pays for tasks from an offer wall. The start-up doesn't load it.</summary>
public sealed class OfferwallAdsManager;
