using System.Diagnostics;

namespace Tessaro.Core.Tests;

public sealed class TypeReferenceTests
{
    [Fact]
    public void Only_own_classes_are_found()
    {
        Assert.Equal(typeof(TypeReferenceTests), TypeReference.Find(typeof(TypeReferenceTests).AssemblyQualifiedName!));
        Assert.Equal(typeof(StringCipher), TypeReference.Find("Tessaro.Core.StringCipher"));
        Assert.Null(TypeReference.Find(typeof(Process).AssemblyQualifiedName!));
        Assert.Equal(typeof(SerializedFile<string>), TypeReference.Find(typeof(SerializedFile<string>).AssemblyQualifiedName!));
        Assert.Null(TypeReference.Find(typeof(List<StringCipherTests>).AssemblyQualifiedName!));
        Assert.Null(TypeReference.Find("Tessaro.Core.SerializedFile`1[[, ="));
        Assert.Null(new TypeReference().type);
    }
}
