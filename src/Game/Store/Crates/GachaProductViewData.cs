using Tessaro.Engine;

namespace Vantor;

[Authored]
public class GachaProductViewData : ProductViewData;
