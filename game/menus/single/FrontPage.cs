/*
 * Lets the player pick mode, teams, difficulties, length and stadium, and starts the match from
 * them. The picks lie in a shared Choices object and not in the component, so they outlast it.
 * Created connects each chooser to code that stores its pick there and, where needed, redraws what
 * depends on it; Play turns the picks into the loader's settings. Side 0 is home and side 1 is
 * away, and their teams always differ.
 */
namespace ZazovaZido;

/// <summary>The title screen, on which the next match is put together. It comes back as it was left.</summary>
public sealed class FrontPage : Component
{
    /// <summary>
    /// The order is that of the options in Players, whose index is cast back to a Mode, and each
    /// name is part of a text key.
    /// </summary>
    enum Mode { HumanAtHome, HumanAway, Watch }

    /// <summary>What was last chosen; at first, the gentlest match between two equal teams.</summary>
    sealed class Choices
    {
        public readonly int[] Teams = [0, 1], ComputerLevels = [0, 0];
        public int HumanLevel, Length, Stadium;
        public Mode Mode;
    }

    public required TestLoader Loader;
    public required TeamCard[] Cards;
    public required LineUp[] LineUps;
    public required Chooser Players, Length, Stadium;

    /// <summary>Builds what is seen of a stadium, by the name of its scene.</summary>
    public required Func<string, SceneObject> BuildBackdrop;

    /// <summary>The names of the difficulty settings for a human's team; all others are the computer's.</summary>
    public required string[] HumanDifficulties;

    SceneObject? backdrop;

    static Choices Chosen => World.Shared<Choices>();

    List<string> Levels => [.. Loader.TeamDifficultySettings.Select(settings => settings.Name)];

    public void Play() => Loader.Play(new()
    {
        StadiumScene = Chosen.Stadium, TimeProfile = Chosen.Length,
        HomeTeam = Chosen.Teams[0], HomeTeamHuman = IsHuman(0), HomeTeamDifficulty = DifficultyOf(0),
        AwayTeam = Chosen.Teams[1], AwayTeamHuman = IsHuman(1), AwayTeamDifficulty = DifficultyOf(1),
    });

    protected override void WhenEnabled() => MixerController.Instance?.SetInMenu();

    protected override void Created()
    {
        Offer(Length, Loader.TimeProfiles.Select(LengthOf), Chosen.Length, index => Chosen.Length = index);
        Offer(Stadium, Loader.StadiumScenes.Select(MatchHUDIntroArena.NameOf), Chosen.Stadium, ChooseStadium);
        ConnectCard(0);
        ConnectCard(1);
        // Comes last, since ChooseMode fills the difficulty choosers, to which ConnectCard must be
        // listening by then.
        Offer(Players, Enum.GetNames<Mode>().Select(mode => Localisation.Get($"Front/{mode}")), (int)Chosen.Mode, ChooseMode);
    }

    static bool IsHuman(int side) => Chosen.Mode == (side == 0 ? Mode.HumanAtHome : Mode.HumanAway);
    /// <summary>
    /// The human's level is the same one on either side, while the computer keeps one for each.
    /// Both count within LevelsOf, not within all settings.
    /// </summary>
    static ref int LevelOf(int side) => ref IsHuman(side) ? ref Chosen.HumanLevel : ref Chosen.ComputerLevels[side];
    static string LengthOf(TimeProfile profile) => Localisation.Format("Front/Minutes", profile.RegulationPeriodRealtimeDuration);

    void Offer(Chooser chooser, IEnumerable<string> options, int index, Action<int> chosen)
    {
        Listen(chooser.OnChanged, chosen);
        chooser.Fill(options, index);
    }

    void ConnectCard(int side)
    {
        Offer(Cards[side].Team, Loader.Teams.teams.Select(team => team.TeamName), Chosen.Teams[side],
            index => ChooseTeam(side, index));
        Listen(Cards[side].Difficulty.OnChanged, index => LevelOf(side) = index);
    }

    string[] LevelsOf(int side) => IsHuman(side) ? HumanDifficulties : [.. Levels.Except(HumanDifficulties)];

    /// <summary>
    /// Goes by name from the side's own list to the full one. With settings A, B, C, D, of which B
    /// and D are for humans, level 1 is D and gives 3 for a human, but C and 2 for the computer. A
    /// human difficulty missing from the settings would give -1.
    /// </summary>
    int DifficultyOf(int side) => Levels.IndexOf(LevelsOf(side)[LevelOf(side)]);

    void ChooseMode(int index)
    {
        // Set before the choosers are filled, because LevelsOf and LevelOf go by the mode.
        Chosen.Mode = (Mode)index;
        for (int side = 0; side < Cards.Length; side++)
            Cards[side].Difficulty.Fill(LevelsOf(side).Select(name => Localisation.Get($"Difficulty/{name}")), LevelOf(side));
        ShowTeams();
    }

    // Nobody plays against himself: leafing passes over the other side's team.
    void ChooseTeam(int side, int index)
    {
        if (index == Chosen.Teams[1 - side])
        {
            // Goes on by the same step, as the stored team is still the one left behind: from 3
            // onto a taken 4 leads to 2 * 4 - 3 = 5, and from 5 back onto 4 leads to 3.
            Cards[side].Team.Index = 2 * index - Chosen.Teams[side];
            return;
        }
        Chosen.Teams[side] = index;
        ShowTeams();
    }

    void ShowTeams()
    {
        int first = IsHuman(0) ? 0 : 1;
        KitClash.ResolveKits(TeamOf(first), TeamOf(1 - first), out var firstKit, out var otherKit);
        for (int side = 0; side < Cards.Length; side++)
        {
            var kit = side == first ? firstKit! : otherKit!;
            Cards[side].Show(TeamOf(side), kit, IsHuman(side));
            LineUps[side].Show(TeamOf(side), kit);
        }
    }

    TeamData TeamOf(int side) => Loader.Teams.teams[Chosen.Teams[side]];

    void ChooseStadium(int index)
    {
        Chosen.Stadium = index;
        backdrop?.DestroyNow();
        backdrop = Owner.Add(BuildBackdrop(Loader.StadiumScenes[index]));
    }
}
