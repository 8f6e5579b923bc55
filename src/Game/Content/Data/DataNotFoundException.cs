/*
 * Gives a failed data lookup a type that handlers of DataException also catch.
 */
namespace Vantor;

public class DataNotFoundException(string message) : DataException(message);
