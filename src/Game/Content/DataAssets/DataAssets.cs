using System.Reflection;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Tells the bundles which asset holds a content record. All kinds of records are found by themselves: those whose assets have a
/// class of their own, and by their <see cref="GuidReferenceableAttribute"/> those whose assets are all alike.
/// </summary>
public static class DataAssets
{
    private static readonly IReadOnlyDictionary<Type, Type> AssetsByRecord = FindAssets(typeof(DataAssets).Assembly.GetTypes());

    public static void Register(AuthoredClasses classes)
    {
        foreach (var (record, asset) in AssetsByRecord)
            classes.AddPlain(record, held => (DataAsset)Activator.CreateInstance(asset, held)!);
    }

    private static Dictionary<Type, Type> FindAssets(Type[] types)
    {
        var assets = new Dictionary<Type, Type>();
        foreach (var record in types.Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IStaticData))))
        {
            if (record.GetCustomAttribute<GuidReferenceableAttribute>() is { } mark)
                assets[record] = AssetFor(record).MakeGenericType(record, mark.referenceType);
        }

        foreach (var asset in types.Where(HoldsOneKind))
            assets[asset.GetConstructors().Single().GetParameters().Single().ParameterType] = asset;
        return assets;
    }

    private static Type AssetFor(Type record) =>
        record.IsAssignableTo(typeof(BaseOfferData)) || record.IsAssignableTo(typeof(IOfferConditionData))
            ? typeof(CopiedDataAsset<,>)
            : typeof(GenericDataAsset<,>);

    private static bool HoldsOneKind(Type type) =>
        type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsAssignableTo(typeof(IGuidReferenceableAsset));
}
