using System.Collections;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Social.Services.ScoresService.ScoreTable;

namespace Nimbar.Social.Services;

public sealed partial class ScoresService
{
    /// <summary>The rows of a leaderboard that were asked for; one that the library refuses is none.</summary>
    public sealed class ScoreTable(nint ptr, bool releaseOnFinalize)
        : NBObject(ptr, releaseOnFinalize), IEnumerable<ScoreTable.ScoreRow?>
    {
        public sealed record ScoreRow(int Rank, ulong Score, ulong Context, string? PlayerName);

        public int RowCount => nbScoreTable_getRowCount(Ptr);

        public ScoreRow? this[int rowIndex] => GetRow(rowIndex);

        public ScoreRow? GetRow(int rowIndex) =>
            nbScoreTable_getRow(Ptr, rowIndex, out int rank, out ulong score, out ulong context, out string? playerName)
                ? new(rank, score, context, playerName)
                : null;

        public IEnumerator<ScoreRow?> GetEnumerator() => Walk.Over(() => RowCount, GetRow).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
