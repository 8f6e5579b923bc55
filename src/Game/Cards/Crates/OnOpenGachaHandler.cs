namespace Vantor;

public delegate void OnOpenGachaHandler(OpenGachaPayload payload);
