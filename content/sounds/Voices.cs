namespace Blueline.Content;

/// <summary>What the club players call out. There are four voices, with two ways of saying each thing.</summary>
static class Voices
{
    /// <summary>He speaks when his taunt is under way.</summary>
    const float TauntDelay = 0.35f;

    public static void GiveTo(PlayerData player)
    {
        string voice = player switch
        {
            { Appearance.PlayerSex: PlayerAppearance.Sex.Female } => "high",
            { Class: ClassType.Bruiser } => "deep",
            { Class: ClassType.Trickster } => "light",
            _ => "middle",
        };
        AudioClip Line(string occasion)
        {
            var takes = Sounds.Takes($"voice_{voice}_{occasion}");
            return takes[player.ShirtNumber % takes.Length];
        }

        player.TauntAudioClip = Line("taunt");
        player.TauntAudioClipDelay = TauntDelay;
        player.StealPossessionAudioClip = Line("steal");
        player.ScoreGoalAudioClip = Line("goal");
    }
}
