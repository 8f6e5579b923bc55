/*
 * Puts a member into one of the update manager's three lists, and takes it out of all three
 * without asking where it was.
 */
namespace Vantor.Bench;

internal static class UpdateListExtensions
{
    public static void Add(this IGlobalUpdateManager manager, UpdateLists list, IUpdatedInEveryWay member)
    {
        // The value must be a single flag: Update | LateUpdate is 3 and would land in the last
        // branch.
        if (list is UpdateLists.Update)
            manager.AddToUpdate(member);
        else if (list is UpdateLists.LateUpdate)
            manager.AddToLateUpdate(member);
        else
            manager.AddToFixedUpdate(member);
    }

    public static void RemoveEverywhere(this IGlobalUpdateManager manager, IUpdatedInEveryWay member)
    {
        manager.RemoveFromUpdate(member);
        manager.RemoveFromLateUpdate(member);
        manager.RemoveFromFixedUpdate(member);
    }
}
