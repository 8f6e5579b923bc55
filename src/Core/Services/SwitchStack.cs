namespace Tessaro.Core;

/// <summary>A switch that stays on as long as anybody wants it on.</summary>
/// <param name="allowRedundantSwitchOff">Whether a switch-off by somebody who never switched on is told as well.</param>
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
