/*
 * Shows the login dialog's picture and text with inherited code alone.
 */
namespace Vantor;

public sealed class FacebookLoginDialogImageSection : PictureAndTextSection;
