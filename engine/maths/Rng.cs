namespace Blueline.Engine;

/// <summary>The world's shared random numbers, on which the course of a match depends.</summary>
public static class Rng
{
    static Dice shared = new(0);

    /// <summary>For what is only seen or heard, so that a seeded match doesn't depend on picture or sound.</summary>
    public static Dice Cosmetic { get; private set; } = new(0);

    public static float Value => shared.Value;
    public static float Range(float min, float max) => shared.Range(min, max);
    public static int Range(int min, int max) => shared.Range(min, max);

    public static void Seed(int seed)
    {
        shared = new(seed);
        Cosmetic = new(~seed);
    }

    /// <summary>Until the loan is disposed of, a seed may be set without deciding all that comes later.</summary>
    public static Loan Borrow() => new(shared, Cosmetic);

    public readonly struct Loan(Dice play, Dice looks) : IDisposable
    {
        public void Dispose()
        {
            shared = play;
            Cosmetic = looks;
        }
    }
}
