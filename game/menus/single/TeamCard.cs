/*
 * Fills in a team's names, badge and tags as soon as it is shown, and remembers the team so that
 * Step can move the three rating bars towards its values frame by frame.
 */
namespace ZazovaZido;

/// <summary>One side's part of the front page: its team, how good that is, and who plays it at what difficulty.</summary>
public sealed class TeamCard : Component
{
    public required Chooser Team, Difficulty;
    public required TeamBadge Badge;
    public required Text City, Nickname;
    public required Image Attack, Defence, Goalie;
    public required SceneObject HumanTag, ComputerTag;
    public required Animator CrestEntrance;
    public required ParticlePlayer CrestSparkles;

    TeamData? shown;

    public void Show(TeamData team, KitData kit, bool human)
    {
        if (shown is not null && team != shown)
        {
            CrestEntrance.Restart();
            CrestSparkles.OnShowParticleTrigger();
        }
        shown = team;
        Badge.Show(team, kit);
        // Key must not be empty, or Replace throws.
        City.Value = team.TeamName.Replace(team.Key, "").Trim();
        Nickname.Value = team.Key;
        HumanTag.SetActive(human);
        ComputerTag.SetActive(!human);
    }

    protected override void Step()
    {
        if (shown?.TeamAttributes is not { } ratings) return;
        Approach(Attack, ratings.NormalisedAttack);
        Approach(Defence, ratings.NormalisedDefence);
        Approach(Goalie, ratings.NormalisedGoalie);
    }

    /// <summary>
    /// Closes a share of the remaining gap each frame: a fifth at 0.02 seconds, so from 0.5 towards
    /// 1 the bar goes to 0.6 and then to 0.68.
    /// </summary>
    static void Approach(Image bar, float rating) => bar.FillAmount = Maths.Lerp(bar.FillAmount, rating, Time.UnscaledDelta * 10);
}
