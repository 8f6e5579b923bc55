namespace Vantor;

/// <summary>Why the game's server hasn't accepted a receipt.</summary>
public enum VerificationFailureReason
{
    VerificationFailed = 0,
    ErrorResponse = 1,
    Unknown = 2,
}
