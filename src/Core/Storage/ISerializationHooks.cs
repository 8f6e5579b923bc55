namespace Tessaro.Core;

/// <summary>A record whose stored form isn't the one that the code works with. <see cref="RecordJson"/> calls both.</summary>
public interface ISerializationHooks
{
    void OnBeforeSerialize() { }

    void OnAfterDeserialize();
}
