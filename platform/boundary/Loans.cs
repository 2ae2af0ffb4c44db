namespace Blueline.Platform;

/// <summary>Keeps what was lent alive until the game has had a whole pump to read it.</summary>
sealed class Loans
{
    HashSet<object> recent = new(ReferenceEqualityComparer.Instance);
    HashSet<object> older = new(ReferenceEqualityComparer.Instance);

    public void Add(object lent) => recent.Add(lent);

    public void NextPump()
    {
        older.Clear();
        (recent, older) = (older, recent);
    }
}
