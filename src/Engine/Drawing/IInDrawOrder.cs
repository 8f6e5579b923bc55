namespace Tessaro.Engine;

/// <summary>Marks the components whose coming and going changes what is drawn where.</summary>
internal interface IInDrawOrder;
