/*
 * Takes a failure's kind together with a text about it.
 */
namespace Vantor;

public delegate void OnServiceCallError(BackendResponseError error, string message);
