/*
 * Takes its whole behaviour from GachaProductView and can be subclassed further.
 */
namespace Vantor;

public class GachaProductHalfWidthView : GachaProductView;
