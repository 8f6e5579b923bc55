/*
 * Reuses PriceButtonSection unchanged, under a type that AddSection can name.
 */
namespace Vantor;

public sealed class BuyCurrencyButtonSection : PriceButtonSection;
