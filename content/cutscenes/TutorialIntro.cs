/*
 * Writes a shorter intro for the tutorial, in four phases parted by Gate, Versus and Places.
 * Unlike the other intros it ends with both teams taking up their positions, while the camera
 * rises to a high view behind them. Two camera versions share the same cuts, so either fits the
 * players' cues and the panels.
 */
using static ZazovaZido.CrowdAudio.AudioTrigger;
using static ZazovaZido.PlayerPosition;

namespace Blueline.Content;

/// <summary>A newcomer's first sight of the game: the stadium with a welcome, his team coming out, and whom it meets.</summary>
static class TutorialIntro
{
    const float Gate = 4.2f, Versus = 7, Places = 10, End = 12;

    public static Script Write()
    {
        var script = new Script("Tutorial intro", End);
        // The cast gives the list a type to enumerate. The index serves as tunnel place for the
        // host and warm-up number for the guest, which keeps team-mates apart.
        foreach (var (i, position) in ((PlayerPosition[])[Center, LeftWing, RightWing]).Index())
        {
            script.Home(position).WaitInTheTunnel(i).ComeOut(Gate, i)
                .SquareUp(Versus, Side.Home, position).Taunt(Versus).TakePosition(Places);
            script.Away(position).WarmUp(i).SquareUp(Versus, Side.Away, position).TakePosition(Places);
        }
        // Takes place 3, the first that the skaters leave free.
        script.Home(Goalie, variation: 0).WaitInTheTunnel(3).ComeOut(Gate, 3)
            .SquareUp(Versus, Side.Home, Goalie).TakePosition(Places);
        script.Away(Goalie, variation: 0).Glide(0, Blocking.AwayCrease, Facing.HomeEnd, move: Move.WarmUp)
            .SquareUp(Versus, Side.Away, Goalie).TakePosition(Places);

        // It ends where the playing camera will stand, so that he knows which way he plays.
        var rising = new Shot(Places, End, new(5, 3, -10), new(0, 10, -17)).At(new(0, 0, -1)).Lens(44, 46).Settling();
        script.Camera(Blocking.Crane(0, Gate), Blocking.GateFromTheIce(Gate, Versus),
            Blocking.FaceToFace(Versus, Places), rising);
        script.Camera(Blocking.Sweep(0, Gate), Blocking.GateAlongTheBoards(Gate, Versus),
            Blocking.FaceToFaceFromAbove(Versus, Places), rising.Flipped());

        // The panels stop at Places, which leaves the last two seconds clear for the rising shot.
        script.Panel(0.4f, Gate, PanelEvents.TeamAtTeamTutorialWelcome);
        script.Panel(Gate, Versus, PanelEvents.Line1Players);
        script.Panel(Versus, Places, PanelEvents.TeamAtTeamTutorial);
        script.Mood(0, 0.6f);
        script.Mood(Gate, 1);
        script.Cry(Gate, Versus + 1, PlayerEntryMatchStart);
        // Skips the stadium and the gate, but still shows the face-off and the positions.
        script.SkipPoint(Versus, nameof(Versus));
        return script;
    }
}
