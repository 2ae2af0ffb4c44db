namespace Blueline.Tests;

/// <summary>A record in the shapes of a championship: generic stages, and grids and rounds of subclasses.</summary>
[Serializable]
public sealed class SampleSeason
{
    /// <summary>Never stored: it only names a stage's type.</summary>
    public sealed class Row;

    [Serializable]
    public class Side
    {
        public virtual int Score { get; set; }
    }

    [Serializable]
    public sealed class HockeySide : Side
    {
        public bool InOvertime { get; set; }
    }

    [Serializable]
    public abstract class Stage;

    [Serializable]
    public sealed class Bye : Stage;

    [Serializable]
    public class League<TRow>(Side?[,] grid) : Stage
    {
        [NonSerialized]
        public List<TRow>? Table = [];

        public Side?[,] Grid => grid;
    }

    [Serializable]
    public sealed class League(Side?[,] grid) : League<Row>(grid);

    [Serializable]
    public class Averages
    {
        public float Overall;
    }

    [Serializable]
    public sealed class LineAverages : Averages
    {
        public float[]? Lines;
    }

    [Serializable]
    public sealed class Lineup : List<Side?>
    {
        public Averages? Averages;
    }

    public Stage[]? Stages;
    public League<Row>[]? Groups;
    public Side[]?[]? Rounds;
    public Lineup? Squad;
    public List<bool>? Completed;
    public Dictionary<string, Averages>? History;

    public static SampleSeason Played()
    {
        var side = new HockeySide { Score = 3, InOvertime = true };
        var league = new League(new Side?[,] { { null }, { side } });
        var squad = new Lineup { side, null };
        squad.Averages = new LineAverages { Overall = 1, Lines = [2.5f] };
        return new()
        {
            Stages = [league, new League<Row>(new Side[0, 0]), new League<Row>(new Side[3, 0]), new Bye()],
            Groups = [league], Rounds = [[side, new()], null], Squad = squad, Completed = [true, false], History = [],
        };
    }
}
