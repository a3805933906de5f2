namespace Ferrowind;

/// What something costs or brings.
public readonly record struct Money(int Cash = 0, int Gold = 0, int Diamonds = 0, int Experience = 0)
{
    public static Money operator +(Money a, Money b) => new(a.Cash + b.Cash, a.Gold + b.Gold, a.Diamonds + b.Diamonds, a.Experience + b.Experience);
    public static Money operator *(Money a, int times) => new(a.Cash * times, a.Gold * times, a.Diamonds * times, a.Experience * times);
    public static Money operator -(Money a) => a * -1;
}
