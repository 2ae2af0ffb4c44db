using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

/// <summary>How likely a goalie is to stop a shot and to catch it, in percent.</summary>
public readonly record struct GoalieSaveChances(float Save, float Catch)
{
    const float Certain = 100;

    /// <summary>For a shot that passes him at a point of his save poses, so many seconds from now.</summary>
    public static GoalieSaveChances ComputeSaveAndCatchPercentages(Player goalie, Vector2 pose, float seconds)
    {
        float skill = Maths.Lerp(goalie.NormalisedSavingAttributeLow, goalie.NormalisedSavingAttributeHigh, (pose.Y + 1) / 2);
        float save = ByResponseTime(seconds,
            GOALIE_MINIMUM_SAVE_MATRIX.GetSuccessValue(pose),
            GOALIE_NORMAL_SAVE_MATRIX.GetSuccessValue(pose),
            GOALIE_MAXIMUM_SAVE_MATRIX.GetSuccessValue(pose));
        save *= Maths.Lerp(GOALIE_MINIMUM_SAVE_CHANCE_MULTIPLIER, 1, skill);

        float glove = GOALIE_CATCH_MATRIX.GetSuccessValue(pose) * goalie.NormalisedControlAttribute;
        return new(AdjustedForTheMatch(save, goalie.team), glove == 0 ? 0 : ByResponseTime(seconds, 0, glove, glove));
    }

    /// <summary>The chance grows with the time that he has to react, until it is certain.</summary>
    static float ByResponseTime(float seconds, float atOnce, float quick, float normal)
    {
        return seconds switch
        {
            < GOALIE_QUICK_SAVE_RESPONSE_TIME => Between(0, atOnce, GOALIE_QUICK_SAVE_RESPONSE_TIME, quick),
            < GOALIE_NORMAL_SAVE_RESPONSE_TIME =>
                Between(GOALIE_QUICK_SAVE_RESPONSE_TIME, quick, GOALIE_NORMAL_SAVE_RESPONSE_TIME, normal),
            _ => Between(GOALIE_NORMAL_SAVE_RESPONSE_TIME, normal, GOALIE_MAXIMUM_SAVE_RESPONSE_TIME, Certain),
        };

        float Between(float start, float first, float end, float last) =>
            Maths.Lerp(first, last, Maths.InverseLerp(start, end, seconds));
    }

    static float AdjustedForTheMatch(float save, Team team)
    {
        save = Maths.Clamp(save + team.teamDifficultySettings.goalieSavePercentageAdjustment, 0, Certain);

        // A goalie whose team is being overrun outdoes himself.
        int runaway = Math.Max(team.OpposingTeam.score - team.score - GOALIE_RUNAWAY_IMPROVE_MINIMUM_GOAL_DIFFERENCE + 1, 0);
        save = MathF.Min(save + runaway * GOALIE_RUNAWAY_IMPROVE_PER_GOAL_SAVE_PERCENT_BOOST, Certain);

        var match = team.match;
        if (team.humanControl || !match.StateManager.timeKeeping.InShootout) return save;
        return team.OpposingTeam.CanBeatGoalieFrom(match.Puck.Position)
            ? save * match.ShootoutAIGoalieSavePercentAdjustment
            : Certain;
    }
}
