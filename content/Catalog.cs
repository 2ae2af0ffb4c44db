namespace Blueline.Content;

/// <summary>Everything that the game can ask for by name. Each room of the content registers its own.</summary>
public static class Catalog
{
    public static void Register()
    {
        Services.Start();
        MatchContent.Register();
        Looks.Register();
        Abilities.Register();
        TeamContent.Register();
        ArcadeContent.Register();
        EconomyContent.Start();
        CollectionContent.Start();
        ClubContent.Start();
        Stadiums.Register();
        SoundTemplates.Register();
        Effects.Register();
        Screens.Register();
        ControlsTemplate.Register();
        CheckFiles();
    }

    /// <summary>Reads the largest files on other threads. A file's fault is kept until it is asked for.</summary>
    public static void ReadAhead()
    {
        Task.Run(() => Assets.LoadFile<ClipSet>("Moves/skater"));
        Task.Run(() => Assets.LoadFile<ClipSet>("Moves/goalie"));
        Task.Run(() => Assets.LoadFile<ClipSet>("Moves/manners"));
    }

    /// <summary>Reads what a match would ask for late or do without, so that a fault in it is an error at the start.</summary>
    static void CheckFiles()
    {
        _ = Abilities.All;
        _ = TeamContent.Difficulties;
        foreach (var kit in TeamContent.Teams.teams.SelectMany(team => team.Kits)) kit.GetKit2DSprite();
        FormationLoader.LoadBinaryFormationData("FormationData");
        Assets.RequireFile<ClipSet>("Moves/skater");
        Assets.RequireFile<ClipSet>("Moves/goalie");
    }
}
