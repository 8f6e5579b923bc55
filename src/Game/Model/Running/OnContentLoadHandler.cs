namespace Vantor;

public delegate void OnContentLoadHandler(string contentId);
