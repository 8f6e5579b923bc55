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
        Assert.Null(new TypeReference().type);
    }
}
