namespace Vantor;

public delegate void OnOpenTimerGachaHandler(long timestamp);
