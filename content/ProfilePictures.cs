namespace Blueline.Content;

/// <summary>Sets up the cache of the users' pictures.</summary>
static class ProfilePictures
{
    static readonly string[] StandIns = ["Knight", "Pirate", "Ninja", "Magician", "Boxer", "Bull"];

    /// <param name="lobby">How many other players it looks for. The game has no lobby yet that would show them.</param>
    public static ProfilePictureCache Cache(int lobby = 0) => new()
    {
        DefaultProfilePicture = Portrait("Goalie"),
        NumSearchLobbyPictures = lobby,
        DefaultLobbySearchProfilePictures = [.. StandIns.Take(lobby).Select(Portrait)],
    };

    public static Texture Portrait(string character) =>
        Assets.RequireFile<Texture>("Sprites/" + PlayerCollectionController.PortraitName(character));
}
