namespace Vantor;

/// <summary>Changes something for the season of an event: whoever loads one applies these.</summary>
public sealed class EventTransform : DeviceTransformBase;
