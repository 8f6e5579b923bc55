namespace Vantor;

public delegate void OnAscendResponseHandler(AscendResponsePayload payload);
