using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Runs everything that takes more than a frame. What isn't persistent ends when the game restarts.
/// </summary>
public sealed partial class TaskManager : TaskGroup
{
    private static TaskHosts Hosts => Stage.Current.Get<TaskHosts>();

    public static TaskState CreateTask(IEnumerator? sequence, bool persistent) =>
        new(sequence, persistent ? Hosts.Persistent.Main : Hosts.Restartable.Main);

    public static TaskState CreateTask(IEnumerator? sequence, string groupID, bool persistent) =>
        new(sequence, (persistent ? Hosts.Persistent : Hosts.Restartable).Named(groupID));

    /// <summary>Ends the tasks of a named group that isn't persistent, without raising their events.</summary>
    public static void StopAllTasksInGroup(string groupID) => Hosts.Restartable.Stop(groupID);

    /// <summary>Ends every task that isn't persistent, without raising their events.</summary>
    public static void Reset() => Hosts.Restartable.End();

    private sealed class TaskHosts
    {
        public GroupFamily Restartable { get; } = new("TaskManager", "DEFAULT_GROUP");

        public GroupFamily Persistent { get; } = new("PersistentTaskManager", "PERSISTENT_GROUP");
    }

    /// <summary>A scene object with a group for tasks without a name, and one for each name.</summary>
    private sealed class GroupFamily(string objectName, string mainID)
    {
        private readonly Dictionary<string, TaskGroup> named = [];
        private TaskManager? main;

        public TaskManager Main
        {
            get
            {
                if (main is { IsAlive: true })
                    return main;

                named.Clear();
                return main = new SceneObject(objectName).Add(new TaskManager { ID = mainID });
            }
        }

        public TaskGroup Named(string id)
        {
            var parent = Main;
            if (!named.TryGetValue(id, out var group))
                named[id] = group = parent.Object.Add(new TaskGroup { ID = id });
            return group;
        }

        public void Stop(string id) => named.GetValueOrDefault(id)?.StopAll();

        public void End()
        {
            main?.Object.Destroy();
            main = null;
            named.Clear();
        }
    }
}
