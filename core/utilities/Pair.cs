/*
 * Couples two replaceable values; pairs with equal contents still compare as different.
 */
namespace core;

public class Pair<T, K>(T first, K second)
{
    public T first { get; set; } = first;
    public K second { get; set; } = second;
}
