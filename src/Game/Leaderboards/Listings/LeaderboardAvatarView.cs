using Tessaro.Engine;

namespace Vantor;

/// <summary>A contestant's picture in its frame. A spinner stands in for it, and the default picture if it never comes.</summary>
public sealed class LeaderboardAvatarView : Component
{
    [Authored]
    private Sprite avatar = null!;

    [Authored]
    private Picture defaultAvatar = null!;

    [Authored]
    private SceneObject spinner = null!;

    private string? wanted;

    /// <summary>A downloaded picture is in place.</summary>
    public event Action<Picture>? AvatarReady;

    public Picture? Picture => avatar.Picture;

    public Picture DefaultPicture => defaultAvatar;

    public bool IsLoading => spinner.IsActiveSelf;

    public void Load(AvatarPictures pictures, string address)
    {
        wanted = address;
        (spinner.IsActiveSelf, avatar.Object.IsActiveSelf) = (true, false);
        pictures.Load(address, picture =>
        {
            if (!IsAlive || wanted != address)
                return;

            Show(picture);
            if (picture is not null)
                AvatarReady?.Invoke(picture);
        });
    }

    public void Show(Picture? picture)
    {
        avatar.Picture = picture ?? defaultAvatar;
        (spinner.IsActiveSelf, avatar.Object.IsActiveSelf) = (false, true);
    }
}
