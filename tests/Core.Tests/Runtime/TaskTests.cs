using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private int steps;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_sequence_without_waits_ends_inside_the_start()
    {
        var manual = new List<bool>();
        var task = new Task(Array.Empty<object>().GetEnumerator(), autoStart: false);
        task.Finished += manual.Add;
        task.Start();

        Assert.False(task.Running);
        Assert.Equal([false], manual);
    }

    [Fact]
    public void A_paused_task_goes_on_where_it_was_and_a_stopped_one_tells_nobody()
    {
        var task = new Task(Count());
        task.Finished += _ => Assert.Fail("It was stopped.");
        stage.Step(0.1);
        task.Pause();
        for (var i = 0; i < 10; i++)
            stage.Step(0.1);
        Assert.Equal(2, steps);

        task.Unpause();
        stage.Step(0.1);
        task.Stop();
        stage.Step(0.1);
        Assert.Equal(3, steps);
        Assert.False(task.Running);
    }

    [Fact]
    public void A_task_that_is_stopped_and_at_once_started_again_goes_on_to_its_end()
    {
        var manual = new List<bool>();
        var task = new Task(Wait(frames: 5));
        task.Finished += manual.Add;
        task.Stop();
        task.Start();
        for (var i = 0; i < 5; i++)
            stage.Step(0.1);

        Assert.Equal(5, steps);
        Assert.Equal([true], manual);
    }

    [Fact]
    public void A_task_that_stops_itself_in_its_first_step_goes_no_further()
    {
        Task? task = null;
        task = new Task(StopThenCount(() => task!.Stop()), autoStart: false);
        task.Start();
        stage.Step(0.1);

        Assert.Equal(0, steps);
    }

    [Fact]
    public void Stopping_a_group_ends_its_tasks_only()
    {
        TaskManager.CreateTask(Count(), "group", persistent: false).Start();
        TaskManager.CreateTask(Count(), "group", persistent: false).Start();
        TaskManager.CreateTask(Count(), persistent: false).Start();
        TaskManager.StopAllTasksInGroup("group");
        TaskManager.StopAllTasksInGroup("no such group");
        stage.Step(0.1);

        Assert.Equal(4, steps);
    }

    [Fact]
    public void A_reset_ends_all_but_persistent_tasks_and_new_ones_run()
    {
        TaskManager.Reset();
        var ended = TaskManager.CreateTask(Count(), persistent: false);
        ended.Start();
        TaskManager.CreateTask(Count(), "group", persistent: false).Start();
        TaskManager.CreateTask(Count(), "group", persistent: true).Start();
        TaskManager.Reset();
        stage.Step(0.1);
        Assert.Equal(4, steps);
        Assert.True(ended.Running);
        Assert.False(ended.IsAlive);

        TaskManager.CreateTask(Count(), "group", persistent: false).Start();
        stage.Step(0.1);
        Assert.Equal(7, steps);
    }

    private IEnumerator Count()
    {
        while (true)
        {
            steps++;
            yield return null;
        }
    }

    private IEnumerator Wait(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            steps++;
            yield return null;
        }
    }

    private IEnumerator StopThenCount(Action stop)
    {
        stop();
        yield return null;
        steps++;
    }
}
