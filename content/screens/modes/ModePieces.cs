using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the screens of the game modes share.</summary>
static class ModePieces
{
    public const float FooterHeight = 68;

    const float PlayWidth = 300, SquadWidth = 250;

    public static OpponentColours RatingColours => new()
    {
        EasyOpponentColor = Color.Hex("#6CF09C"), EqualOpponentColor = White,
        DifficultOpponentColor = Color.Hex("#FFB04A"), ImpossibleOpponentColor = Color.Hex("#FF5560"),
    };

    /// <summary>One of the pictures of art/interface/places/rungs.py.</summary>
    public static SceneObject Piece(string name, Color? color = null) => Picture($"Ladders/{name}", color);

    /// <summary>The place of the active mode, over the whole screen.</summary>
    public static SceneObject Scenery(float brightness, ScrollView? follows = null)
    {
        var picture = new Image { Color = Color.Lerp(Navy, White, brightness) };
        return Vista(picture, Vector2.One, follows).With(new GameModeTheme { ProgressionBackground = picture });
    }

    /// <summary>The squad's rating at the left, a line of news in the middle, and the play button.</summary>
    public static SceneObject Footer(SceneObject news, out Text rating, out Button play, out Text cost)
    {
        var squad = Panel("Squad", Row(Gap.Small,
            Picture("Crests/Club").Sized(52, 52),
            Column(Gap.None,
                Label(Term("ArcadeLadder/YourSquad"), TextSize.Small, Sky, Anchor.Left),
                Headline("", 26, align: Anchor.Left).Take(out rating)).Growing()).Padded(Gap.Small + Gap.Tiny, Gap.Tiny));
        var button = PushButton("", Gold, size: 36).Take(out play).Take(out cost);
        cost.Owner.Rich();
        return Row(Gap.Large, squad.Wide(SquadWidth), news.Growing(), Box("Play", button.Popping()).Wide(PlayWidth))
            .Across(Anchor.Bottom.Y, 0, FooterHeight).Entering(0, -FooterHeight);
    }

    public static SceneObject Token(float size)
    {
        var token = RewardWidget.Token(size, White, out var background, out var portrait);
        return token.Sized(size, size).With(
            Label("").Take(out Text caption).Inactive(),
            new ArcadeCharacterCard { Portrait = portrait, BackgroundImage = background, Text = caption });
    }

    public static SceneObject Trophy(float size)
    {
        const float FallSeconds = 0.35f, FallScale = 4;
        var cup = Piece("trophy");
        var sparkles = new ParticlePlayer();
        var sound = Sound("trophy_won");
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(GameModeTrophy.UpState)
            .Animates(cup.Shows(true), cup.Fades(0).To(1, FallSeconds / 2),
                cup.Scales(FallScale).To(0.8f, FallSeconds, Ease.In).To(1, 0.25f, Ease.Overshoot).Hold(0.3f))
            .Raises(FallSeconds, sparkles.OnShowParticleTrigger).Raises(FallSeconds, () => sound.Play());
        graph.Base.State(GameModeTrophy.DownState).Animates(cup.Shows(true), cup.Scales(1).To(0, FallSeconds, Ease.In));
        var animator = new Animator { Graph = graph, Enabled = false };
        return Box("Trophy", Piece("trophy_place"), cup, sparkles, sound, animator,
            new GameModeTrophy { OnObject = cup, Animator = animator }).Sized(size, size);
    }

    public static AudioSource Sound(string name) => new() { Clip = Sounds.One(name), Group = AudioGroup.Interface };
}
