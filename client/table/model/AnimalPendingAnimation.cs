namespace client;

/// <summary>What a pet is to show between two moments of the program's clock. Errands for players come first.</summary>
public readonly record struct AnimalPendingAnimation(bool isErrand, double from, double until, string state)
    : IComparable<AnimalPendingAnimation>
{
    public int CompareTo(AnimalPendingAnimation other) =>
        isErrand != other.isErrand ? (isErrand ? -1 : 1) : from.CompareTo(other.from);
}
