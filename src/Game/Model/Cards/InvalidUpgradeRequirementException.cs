/*
 * Signals an upgrade requirement whose amount is 0 or less.
 */
namespace Vantor;

public class InvalidUpgradeRequirementException(string message) : UpgradeException(message);
