namespace Vantor;

public sealed class DeleteAccountConfirmationImageSection : PictureAndTextSection;
