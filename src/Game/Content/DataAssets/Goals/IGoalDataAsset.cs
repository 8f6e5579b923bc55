/*
 * Lets callers read a goal without knowing its record's class.
 */
namespace Vantor;

public interface IGoalDataAsset : IGuidReferenceableAsset
{
    IGoalData data { get; }
}
