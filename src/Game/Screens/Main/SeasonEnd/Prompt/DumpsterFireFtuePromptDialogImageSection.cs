using Tessaro.Engine;

namespace Vantor;

/// <summary>The picture of Head Office, in a frame that leaves room for the fire's power if that is shown.</summary>
public sealed class DumpsterFireFtuePromptDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private float heightAbovePower;

    public void Init(bool showPower)
    {
        if (showPower)
            height = heightAbovePower;
    }
}
