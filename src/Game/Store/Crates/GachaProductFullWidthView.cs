/*
 * A tile that behaves as GachaProductView does, under its own type.
 */
namespace Vantor;

public sealed class GachaProductFullWidthView : GachaProductView;
