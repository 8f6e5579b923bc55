/*
 * Can be caught as a BusinessException; its business is null.
 */
namespace Vantor;

public class InvalidBusinessProgressionException(string message) : BusinessException(message);
