namespace Blueline.Pictures;

/// <summary>Every player's head and shoulders, before black and before white, from which art/portraits cuts him out.</summary>
public sealed class PortraitsScenario : Scenario
{
    public override string About => "every player before black and before white, for art/portraits; use --size 768x768";

    public override void Play(Studio studio, string[] arguments)
    {
        foreach (var team in TeamContent.Teams.teams)
            foreach (var player in team.PlayerData.OfType<HockeyPlayerData>())
            {
                var character = World.Spawn(SampleCharacters.Standing(player, team.HomeKit!));
                studio.Frames(2);
                var head = character.Named("Bip001 Head")!.Position;
                studio.Look(head + new Vector3(-0.75f, 0.1f, 2.2f), head + new Vector3(0, 0.05f, 0), 13);
                studio.Save(player.UniqueName, Picture.Sheet([Before(Color.Black), Before(Color.White)], columns: 2));
                character.DestroyNow();
            }

        Picture Before(Color background)
        {
            Camera.Main!.Background = background;
            return studio.Photograph();
        }
    }
}
