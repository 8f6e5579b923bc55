/*
 * Names the outcomes of requesting and launching a store review, with zero for success.
 */
namespace Vantor;

public enum ReviewErrorCode
{
    NoError = 0,
    ErrorRequestingFlow = 1,
    ErrorLaunchingFlow = 2,
    PlayStoreNotFound = 3,
}
