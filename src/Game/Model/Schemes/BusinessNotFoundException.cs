/*
 * Can be caught as a BusinessException; its business is null.
 */
namespace Vantor;

public class BusinessNotFoundException(string message) : BusinessException(message);
