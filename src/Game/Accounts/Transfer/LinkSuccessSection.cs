namespace Vantor;

public sealed class LinkSuccessSection : PictureAndTextSection;
