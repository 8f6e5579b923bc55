using Tessaro.Engine;

namespace Vantor;

/// <summary>A picture in its own size. Without one the section is empty.</summary>
public sealed class VantorEventImageSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite image = null!;

    public void Init(Picture? picture)
    {
        (image.Picture, image.Object.IsActiveSelf) = (picture, picture is not null);
        if (picture is not null)
            image.SetNativeSize();
        height = picture is null ? 0 : image.Transform.Size.Y;
    }
}

[Authored]
public sealed class VantorEventImageSectionData : ViewDataTemplate;
