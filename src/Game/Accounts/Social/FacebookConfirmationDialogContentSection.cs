/*
 * Shows the confirmation's text with exactly one of two authored objects: joined after a login,
 * left before a logout.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class FacebookConfirmationDialogContentSection : PictureAndTextSection
{
    [Authored]
    private SceneObject joined = null!;

    [Authored]
    private SceneObject left = null!;

    public void Init(string bodyText, bool isLogIn)
    {
        Init(bodyText);
        (joined.IsActiveSelf, left.IsActiveSelf) = (isLogIn, !isLogIn);
    }
}
