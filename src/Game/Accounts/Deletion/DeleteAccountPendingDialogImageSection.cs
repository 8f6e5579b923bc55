/*
 * Gives the pending dialog's text section a type of its own.
 */
namespace Vantor;

public sealed class DeleteAccountPendingDialogImageSection : PictureAndTextSection;
