namespace Tessaro.Core;

/// <summary>A switch that stays on until everybody who has switched it on has switched it off again.</summary>
/// <param name="allowRedundantSwitchOff">
/// Whether <see cref="onSwitch"/> is also raised when somebody switches off what is off already.
/// </param>
public sealed class SwitchStack(bool allowRedundantSwitchOff)
{
    private readonly List<object> requesters = [];

    public delegate void SwitchStackSwitched(SwitchStack stack, bool value);

    public event SwitchStackSwitched? onSwitch;

    public bool On => requesters.Count > 0;

    public bool Off => !On;

    public void SwitchOn(object requester)
    {
        if (requesters.Contains(requester))
            return;

        requesters.Add(requester);
        if (requesters.Count == 1)
            onSwitch?.Invoke(this, true);
    }

    public void SwitchOff(object requester)
    {
        var wasOn = requesters.Remove(requester);
        if (Off && (wasOn || allowRedundantSwitchOff))
            onSwitch?.Invoke(this, false);
    }
}
