namespace Vantor;

public delegate void ActionPayoutCollectedHandler(RewardResult[] rewards);
