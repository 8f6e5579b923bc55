using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>Carries the sequences of some tasks, so that they can be ended together.</summary>
public class TaskGroup : Component
{
    public string ID { get; set; } = "";
}
