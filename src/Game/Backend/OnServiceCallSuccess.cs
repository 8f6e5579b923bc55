namespace Vantor;

public delegate void OnServiceCallSuccess(JsonData jsonResponse);
