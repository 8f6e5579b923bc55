/*
 * Carries the same authored fields as GachaProductViewData, under a distinct type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public class GachaProductHalfWidthViewData : GachaProductViewData;
