/*
 * Reports a scheme's cycle time that isn't above zero.
 */
namespace Vantor;

public class InvalidBusinessSpeedException(string message) : Exception(message);
