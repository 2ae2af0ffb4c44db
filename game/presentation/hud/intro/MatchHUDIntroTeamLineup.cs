/*
 * Each show event moves the stage, refills the inherited versus fields, then writes ratings and
 * stands characters for both sides before the entrance animation starts. Characters stay in their
 * containers between shows and are rebuilt only when the name differs.
 */
namespace ZazovaZido;

/// <summary>A versus panel with the skaters standing on a stage behind their cards. No HUD holds it at present.</summary>
public sealed class MatchHUDIntroTeamLineup : MatchHUDVersus
{
    public const string InState = "ArcadeMatchIntroIn", OutState = "ArcadeMatchIntroOut";

    const int SkatersASide = 3;
    static readonly Vector3 StagePlace = new(0, 10, 0);

    public required Animator Animator;
    public required MenuPlayerGenerator Generator;

    /// <summary>The stage with its camera.</summary>
    public SceneObject? CameraContainer;

    /// <summary>Where the skaters stand: three for the visitors, then three for the hosts.</summary>
    public required SceneObject[] LineupContainers;
    public List<Text> HomePlayerOVRs = [], AwayPlayerOVRs = [];

    public override void Show()
    {
        base.Show();
        if (CameraContainer is { } stage)
        {
            stage.SetParent(Owner.Parent?.Parent);
            stage.SiblingIndex = 1;
            stage.Position = StagePlace;
        }
        // Connect here does not call the base, which would have filled the panel, so it is filled
        // on each showing.
        Fill();
        // Containers 0 to 2 are the visitors', 3 onwards the hosts'; fewer than three would make
        // the range throw.
        LineUp(Match.AwayTeam.teamData, AwayPlayerOVRs, LineupContainers[..SkatersASide]);
        LineUp(Match.HomeTeam.teamData, HomePlayerOVRs, LineupContainers[SkatersASide..]);
        Animator.Play(InState);
    }

    protected override void Connect()
    {
        Listen(Match.Presenter.GetShowEvent(PresenterEventName), _ => Show());
        // Leaving only plays the exit animation; Hide is not called here.
        Listen(Match.Presenter.GetHideEvent(PresenterEventName), _ => Animator.Play(OutState));
    }

    void LineUp(TeamData team, List<Text> ratings, SceneObject[] containers)
    {
        // The first entry, the goalie, is left out.
        var skaters = team.PlayerData[1..];
        foreach (var (rating, skater) in ratings.Zip(skaters)) rating.Value = MatchHUDIntroBase.Overall(skater);
        // Must precede Stand, because Build is given neither team nor kit.
        Generator.Dress(team, team.ActiveKit!);
        // Zip stops at the shorter list. The index counts the whole squad, so the first skater has
        // 1, not 0.
        foreach (var (container, skater) in containers.Zip(skaters))
            Stand(container, skater, Array.IndexOf(team.PlayerData, skater));
    }

    void Stand(SceneObject container, PlayerData skater, int index)
    {
        string name = (skater as HockeyPlayerData)?.UniqueName ?? skater.FullName;
        if (container.Children is [var before, ..])
        {
            // The name set below doubles as the key for reuse.
            if (before.Name == name) return;
            before.DestroyNow();
        }
        var character = Generator.Build(skater, index, container).Owner.Turned(0, 180, 0);
        character.Name = name;
        // The layer is set on each part, not just the root.
        foreach (var part in character.Subtree()) part.Layer = container.Layer;
        Generator.RevealPlayerWithFX(character);
    }
}
