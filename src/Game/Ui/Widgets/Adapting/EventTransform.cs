namespace Vantor;

/// <summary>Changes that apply during an event. The code that loads the event's season applies them.</summary>
public sealed class EventTransform : DeviceTransformBase;
