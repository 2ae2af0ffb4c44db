namespace Blueline.Content;

/// <summary>What the game modes add to the front end.</summary>
static class ModesFront
{
    public static void AddManagers(FrontEnd front)
    {
    }

    public static void AddScreens(FrontEnd front)
    {
    }
}
