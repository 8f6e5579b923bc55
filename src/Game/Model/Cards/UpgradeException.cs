/*
 * Common base of upgrade errors, so one catch covers InvalidUpgradeRequirementException too.
 */
namespace Vantor;

public class UpgradeException : Exception
{
    public UpgradeException(string message)
        : base(message) { }

    public UpgradeException(string message, Exception innerException)
        : base(message, innerException) { }
}
