namespace Blueline.Content;

/// <summary>What the club and the match loader add to the front end.</summary>
static class ClubFront
{
    public static void AddManagers(FrontEnd front)
    {
    }
}
