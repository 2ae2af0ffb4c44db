namespace Blueline.Platform;

/// <summary>Some rows of a board, as they stood when they were asked for.</summary>
public sealed class ScoreTable(ScoreTable.Row[] rows)
{
    public readonly record struct Row(int Rank, int Score, long Context, string PlayerName);

    [Export("nbScoreTable_getRowCount")]
    public int RowCount => rows.Length;

    [Export("nbScoreTable_getRow")]
    public bool Read(int index, out int rank, out ulong score, out ulong context, out string? playerName)
    {
        var row = rows.ElementAtOrDefault(index);
        rank = row.Rank;
        score = (ulong)row.Score;
        context = (ulong)row.Context;
        playerName = row.PlayerName;
        return index >= 0 && index < rows.Length;
    }
}
