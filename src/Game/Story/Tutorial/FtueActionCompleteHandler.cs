namespace Vantor;

public delegate void FtueActionCompleteHandler();
