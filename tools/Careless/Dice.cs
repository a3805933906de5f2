namespace Ferrowind.Careless;

static class Dice
{
    public static T Any<T>(this Random luck, T[] of) => of[luck.Next(of.Length)];
}
