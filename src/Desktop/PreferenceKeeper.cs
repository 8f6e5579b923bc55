using System.Collections;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>Writes changed preferences now and then, so that a crash or a power cut loses no more than some seconds of them.</summary>
internal sealed class PreferenceKeeper : Component
{
    private const float Pause = 10;

    protected override void OnEnabled() => Run(Keep());

    private IEnumerator Keep()
    {
        while (true)
        {
            yield return new RealSeconds(Pause);
            Stage.Get<Preferences>().SaveInBackground();
        }
    }
}
