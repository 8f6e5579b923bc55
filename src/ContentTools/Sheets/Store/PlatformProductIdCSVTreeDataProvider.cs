using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PlatformProductIdCSVTreeDataProvider()
    : CSVTreeDataProvider<PlatformProductId>(EnumOf<StorePlatform>("platform"), Text("productId"));
