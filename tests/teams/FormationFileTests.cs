using System.Text;

namespace Blueline.Tests;

public class FormationFileTests : WorldTest
{
    static byte[] Chunk(string type, int statedLength, string name = "", int size = 72)
    {
        var chunk = new byte[size];
        Encoding.ASCII.GetBytes(type).CopyTo(chunk, 0);
        BitConverter.GetBytes((ushort)statedLength).CopyTo(chunk, 2);
        Encoding.UTF8.GetBytes(name).CopyTo(chunk, 8);
        return chunk;
    }

    [Fact]
    public void ChunksAreReadByNameAndUnknownOnesSkipped()
    {
        var set = Chunk("PO", 72, "3c");
        BitConverter.GetBytes(1500).CopyTo(set, 32);
        BitConverter.GetBytes(4050).CopyTo(set, 36);

        var data = FormationLoader.Parse([.. "FDAT"u8, .. Chunk("XY", 72), .. set, .. Chunk("PO", 72, "sixteen_letters!")]);

        Assert.Equal(["3c", "sixteen_letters!"], data.positions.Keys.Order());
        Assert.Equal(new Vector2(2, 10), data.positions["3c"].positions[(int)PlayerPosition.LeftWing]);
        Assert.Contains(Logged, line => line.Text.Contains("unknown chunk type in formation data with ID 8889"));
    }

    [Theory]
    [InlineData("FDAX", "PO", 72, 72, "valid 'FDAT' header")]
    [InlineData("FDAT", "FO", 72, 72, "Formation chunk is too small. Expected a chunk of at least length 1032")]
    [InlineData("FDAT", "PO", 40, 72, "Position chunk is too small")]
    [InlineData("FDAT", "XY", 0, 72, "has a length of 0")]
    [InlineData("FDAT", "PO", 80, 72, "past the end")]
    [InlineData("FDAT", "PO", 72, 74, "past the end")]
    public void ADamagedFileIsRejected(string tag, string type, int statedLength, int size, string complaint)
    {
        byte[] file = [.. Encoding.ASCII.GetBytes(tag), .. Chunk(type, statedLength, size: size)];
        Assert.Contains(complaint, Assert.Throws<ContentException>(() => FormationLoader.Parse(file)).Message);
    }

    [Fact]
    public void TheGamesFileHoldsAllThatAMatchAsksFor()
    {
        var data = TeamAI.FORMATION_DATA;
        string[] formations = [.. FormationConstants.FormationNames, "FO_Def_Win", "FO_Neu_Win", "FO_Def_Lose", "FO_Neu_Draw"];
        Assert.All(formations, name => Assert.Contains(name, data.formations));
        Assert.All(["5c", "Shootout_Lineup"], name => Assert.Contains(name, data.positions));

        foreach (var dot in Enum.GetValues<RinkConstants.RinkFaceoffLocation>())
        {
            var ours = data.positions["3" + RinkConstants.GetId(dot, 1)].positions;
            var place = RinkConstants.GetPosition(dot, 1);
            Assert.True(Vector2.Distance(place, ours[0]) < 0.01f, $"The centre is not at {dot}.");
            Assert.All(ours[1..], spot => Assert.True(spot.Y < place.Y - 1, $"Somebody is on the wrong side of {dot}."));
        }
    }

    /// <param name="names">What the line plays of itself, and then what is sold in its place.</param>
    [Theory]
    [InlineData(0, 4, "o3v3arc PRESSURE_STND PRESSURE_DEF PRESSURE_ATT")]
    [InlineData(0, 6, "d3v3arc DEF_2-1-2 DEF_1-2-2 DEF_ZONE")]
    [InlineData(5, 6, "o3v3arc OFF_CYCLE OFF_BEHINDNET OFF_CRASHNET")]
    [InlineData(5, 6, "o3v3arc PPLAY_UMBRELLA PPLAY_1-3-1 PPLAY_OVERLOAD")]
    [InlineData(0, 6, "d3v3arc PEN.KILL_2-2 PEN.KILL_1-2-1 PEN.KILL_1-1-2")]
    public void EachStrategyThatIsSoldMovesTheLineInItsOwnWay(int firstRow, int lastRow, string names)
    {
        const float Noticeable = 1;
        string[] choices = names.Split(' ');
        foreach (string one in choices)
            foreach (string other in choices.TakeWhile(name => name != one))
                Assert.True(SpotsOf(one).Zip(SpotsOf(other)).Any(pair => Vector2.Distance(pair.First, pair.Second) > Noticeable),
                    $"{one} stands where {other} does.");

        IEnumerable<Vector2> SpotsOf(string name) =>
            from position in Enumerable.Range(0, 3)
            from row in Enumerable.Range(firstRow, lastRow - firstRow + 1)
            select TeamAI.FORMATION_DATA.formations[name].positions[position, row, (int)FormationConstants.FormationGridX.Center];
    }
}
