/*
 * Holds one figure's colours as RRGGBB numbers and its wears in drawing order.
 */
namespace art;

internal sealed record Person(uint ground, uint skin, uint hair, uint shirt, uint accent, params Wear[] wears);
