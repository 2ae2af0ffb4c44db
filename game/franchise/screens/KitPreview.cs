/*
 * Shows a single dressed model at Spot: Show removes the previous one, then dresses and builds a
 * player of the active team in the given kit with the home kit's crest.
 */
namespace ZazovaZido;

/// <summary>Has one of the player's own characters try a kit on.</summary>
public sealed class KitPreview : Component
{
    public required MenuPlayerGenerator Generator;
    public required SceneObject Spot;

    MenuPlayer? model;

    public void Show(KitData kit)
    {
        TakeOff();
        if (PlayerCollectionController.Instance?.ActiveTeamData is not { HomeKit: { } homeKit } team) return;
        // Index 0 is passed over: [A, null, B] gives 2, and -1 means nobody follows.
        int place = Array.FindIndex(team.PlayerData, startIndex: 1, player => player is not null);
        if (place < 0) return;
        Generator.Dress(team, kit with { CrestName = homeKit.CrestName });
        model = Generator.Build(team.PlayerData[place], place, Spot, PlayerCollectionController.SkinType.None);
    }

    protected override void WhenDisabled() => TakeOff();

    void TakeOff() => model?.Owner.DestroyNow();
}
