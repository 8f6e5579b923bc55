namespace Vantor;

public delegate void GachaReceivedHandler(RewardResult[] results, RewardResult bonus);
