/*
 * Gives the deletion dialog's text section a type of its own.
 */
namespace Vantor;

public sealed class DeleteAccountDialogImageSection : PictureAndTextSection;
