/*
 * Tells callers that no currency belongs to the requested id.
 */
namespace Vantor;

public class CurrencyNotFoundException(string message) : CurrencyException(message);
