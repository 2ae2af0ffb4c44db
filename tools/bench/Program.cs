using System.Globalization;
using Blueline.Bench;
using Blueline.Tools;
using Nimbar.Native;

// Prints the game's figures, one a line. Without a section's name it lists them.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
PluginLibrary.Load(otherwise: Blueline.Platform.Exports.Find);

Section[] sections =
[
    new("window", "frames a second from the start to the hub and in every stage of a match", WindowSpeed.Print),
    new("hub", "the way from the hub into a match and back", WindowSpeed.PrintHub),
    new("menus", "every menu and popup as it opens", WindowSpeed.PrintMenus),
    new("roster", "a full roster as it scrolls", WindowSpeed.PrintRoster),
    new("stadiums", "every stage of a match in each stadium", WindowSpeed.PrintStadiums),
    new("bosswindow", "the first boss match", WindowSpeed.PrintBoss),
    new("powerswindow", "each power, the first time that it is shown", WindowSpeed.PrintAbilities),
    new("memory", "forty matches in a row: loading times, and what is not given back", StadiumMemory.Print),
    new("services", "how fast the services answer and save", ServicesSpeed.Print),
    new("physics", "how fast bodies are stepped", PhysicsSpeed.Print),
    new("speed", "how fast a match loads and runs without a window", MatchSpeed.Print),
    new("league", "equal computers under the league's rules", MatchBalance.PrintLeague),
    new("arcade", "the same under the arcade's rules", MatchBalance.PrintArcade),
    new("strength", "computers of unequal strength", MatchBalance.PrintUnevenTeams),
    new("shootout", "shootouts by keys and mouse, for quick and slow", ShootoutBalance.Print),
    new("newcomer", "the gentlest opponent against a newcomer, and against nobody", NewcomerBalance.Print),
    new("ladder", "the newcomer against higher levels", NewcomerBalance.PrintLadder),
    new("lessons", "the tutorial match for people with habits", LessonHabits.Print),
    new("sight", "how long a player loses his skater or the puck from view", Sight.Print),
    new("objectives", "how far one match leads towards each objective", ObjectiveBalance.Print),
    new("boss", "the newcomer against the first boss", BossBalance.Print),
    new("abilities", "what each character's power is worth between computers", AbilityBalance.Print),
    new("powers", "goals that a press is worth, at levels such as 0,4, on the last ladder or the first", PowerWorth.Print),
    new("powershots", "how often great shots score", PowerShots.Print),
    new("powerrushes", "what becomes of a harried carrier", PowerRushes.Print),
    new("hands", "what people get who lean, press early and have habits", HandsReport.Print),
    new("rungs", "the ends of the climbs", Rungs.Print),
    new("career", "a newcomer's evenings, every match played", Career.Print),
    new("fingerprints", "matches of all kinds as numbers, which a change of play changes", Fingerprints.Print),
    new("interruptions", "random input in matches", Interruptions.Print),
    new("meddling", "random input in the menus", MenuMeddling.Print),
    new("detours", "visits to all menus too early", Detours.Print),
    new("joints", "the seconds between two screens, disturbed at every so many tenths", Joints.Print),
    new("restarts", "the whole game, killed every minute or two", Restarts.Print),
    new("kills", "purchases and saves, killed at any moment", Kills.Print),

    new(AbilityBalance.WorkerArgument, About: null, AbilityBalance.Work),
    new(Career.WorkerArgument, About: null, Career.Work),
    new(Detours.WorkerArgument, About: null, Detours.Work),
    new(Fingerprints.WorkerArgument, About: null, Fingerprints.Work),
    new(HandsReport.WorkerArgument, About: null, HandsReport.Work),
    new(Interruptions.WorkerArgument, About: null, Interruptions.Work),
    new(Joints.WorkerArgument, About: null, Joints.Work),
    new(Joints.RepeatArgument, About: null, Joints.Repeat),
    new(Kills.VictimArgument, About: null, Kills.BuyUntilKilled),
    new(PowerRushes.WorkerArgument, About: null, PowerRushes.Work),
    new(PowerShots.WorkerArgument, About: null, PowerShots.Work),
    new(PowerWorth.WorkerArgument, About: null, PowerWorth.Work),
    new(Rungs.WorkerArgument, About: null, Rungs.Work),
    new(ShootoutBalance.WorkerArgument, About: null, ShootoutBalance.Work),
    new(Wandering.Argument, About: null, Wandering.Play),
];

const string UsageOfHands = $" [{Worker.As} <whose hands>]";
string? hands = null;
if (args is [.. var others, Worker.As, var last]) (args, hands) = (others, last);
if (Array.Find(sections, section => section.Name == args.FirstOrDefault()) is not { } chosen)
{
    if (args is [var unknown, ..]) Console.Error.WriteLine($"There is no section \"{unknown}\".");
    Console.WriteLine($"Usage: bench <section>{UsageOfHands}");
    foreach (var section in sections.Where(section => section.About is not null))
        Console.WriteLine($"  {section.Name,-14}{section.About}{section.Usage}");
    return args.Length == 0 ? 0 : 2;
}
try
{
    if (hands is not null)
    {
        WrongArgumentException.ThrowIfUnknown([hands], Hands.Names);
        Hands.Choose(hands);
    }
    chosen.Start(args[1..]);
    return 0;
}
catch (WrongArgumentException wrong)
{
    Console.Error.WriteLine($"{wrong.Message}\nUsage: bench {chosen.Name}{chosen.Usage}{UsageOfHands}");
    return 2;
}
