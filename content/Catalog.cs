namespace Blueline.Content;

/// <summary>Everything that the game can ask for by name. Each room of the content registers its own.</summary>
public static class Catalog
{
    public static void Register()
    {
        Services.Start();

        // match
        MatchContent.Register();

        // players
        PlayerTemplates.Register();

        // teams
        TeamContent.Register();

        // halls
        Halls.Register();

        // sounds and effects
        SoundTemplates.Register();
        Effects.Register();

        // screens
        Screens.Register();

        // controls
        ControlsTemplate.Register();
    }
}
