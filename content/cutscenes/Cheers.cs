namespace Blueline.Content;

/// <summary>The skaters' celebrations, by the numbers of their clips.</summary>
static class Cheers
{
    public const int Jump = 0, FistPump = 1, Guitar = 2, Aeroplane = 3, Rowing = 4, Dance = 5, Count = 6;
}
