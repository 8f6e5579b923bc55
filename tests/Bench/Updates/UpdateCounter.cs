namespace Vantor.Bench;

/// <summary>A plain object that counts the frames.</summary>
internal sealed class UpdateCounter : IUpdateable
{
    public UpdateCounter(IGlobalUpdateManager manager) => manager.AddToUpdate(this);

    public int Calls { get; private set; }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime) => Calls++;
}
