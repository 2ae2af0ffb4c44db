namespace Blueline.Content;

/// <summary>What players call out.</summary>
static class Voices
{
    /// <summary>He speaks when his taunt is under way.</summary>
    const float TauntDelay = 0.35f;

    /// <summary>Each of the cast has a voice of his own.</summary>
    public static void GiveOwnTo(HockeyPlayerData character) =>
        Give(character, occasion => Sounds.One($"voice_{character.UniqueName}_{occasion}"));

    /// <summary>The club players share four voices, with two ways of saying each thing.</summary>
    public static void GiveTo(PlayerData player)
    {
        string voice = player switch
        {
            { Appearance.PlayerSex: PlayerAppearance.Sex.Female } => "high",
            { Class: ClassType.Bruiser } => "deep",
            { Class: ClassType.Trickster } => "light",
            _ => "middle",
        };
        Give(player, occasion =>
        {
            var takes = Sounds.Takes($"voice_{voice}_{occasion}");
            return takes[player.ShirtNumber % takes.Length];
        });
    }

    static void Give(PlayerData player, Func<string, AudioClip> line)
    {
        player.TauntAudioClip = line("taunt");
        player.TauntAudioClipDelay = TauntDelay;
        player.StealPossessionAudioClip = line("steal");
        player.ScoreGoalAudioClip = line("goal");
    }
}
