namespace Vantor;

public delegate void FtueActionGotoHandler(int jumpToActionIndex);
