using System.Globalization;
using Blueline.Bench;
using Blueline.Tools;
using Nimbar.Native;

// Prints the game's figures, one a line. `bench` runs every section; `bench league 20` one of them, with so many matches.
// `bench league 20 30` plays them at 30 frames a second.
// `bench abilities 20 Viking Yeti` plays only those characters.
// `bench powers 40 0,4 first Howitzer` tries it 40 times at those levels, against the first ladder's computers.
// `bench powershots` and `bench powerrushes` take the same, with a number of matches.
// `bench joints 5 ladder` tries every fifth tenth of a second of the joints that begin with a ladder's match.
// `bench hands places`, `bench hands buttons` and `bench hands matches 12 checker` print one part of it.
// `bench rungs 60 alike best` plays so many matches of those rows alone.
// `bench career start 3` and `bench career ladder 3` play so many seeds.
// `bench career days 28 4`, `bench career league 28 4` and `bench career neglect 14 4` play so many days of so many.
// Whatever is played by keys can be played by other hands: `bench career league 28 4 as slow`.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
PluginLibrary.Load(otherwise: Blueline.Platform.Exports.Find);
if (args is [.. var others, Worker.As, var hands])
{
    Hands.Choose(hands);
    args = others;
}

// A process that another bench has started.
Action? work = args switch
{
    [Kills.VictimArgument, var folder] => () => Kills.BuyUntilKilled(folder),
    [AbilityBalance.WorkerArgument, var character, var share] => () => AbilityBalance.Work(character, int.Parse(share)),
    [PowerWorth.WorkerArgument, var power, var level, var isFirst, var times] =>
        () => PowerWorth.Work(power, int.Parse(level), bool.Parse(isFirst), int.Parse(times)),
    [PowerShots.WorkerArgument, var power, var level, var isFirst, var times] =>
        () => PowerShots.Work(power, int.Parse(level), bool.Parse(isFirst), int.Parse(times)),
    [PowerRushes.WorkerArgument, var power, var level, var isFirst, var times] =>
        () => PowerRushes.Work(power, int.Parse(level), bool.Parse(isFirst), int.Parse(times)),
    [Career.WorkerArgument, .. var career] => () => Career.Work(career),
    [Rungs.WorkerArgument, var row, var number] => () => Rungs.Work(row, int.Parse(number)),
    [HandsReport.WorkerArgument, var part, .. var row] => () => HandsReport.Work(part, row),
    [Wandering.Argument, var folder, var seed] => () => Wandering.Play(folder, int.Parse(seed)),
    [ShootoutBalance.WorkerArgument, var league, var device, var reaction, var number] =>
        () => ShootoutBalance.Work(league, device, float.Parse(reaction), int.Parse(number)),
    [Fingerprints.WorkerArgument, var kind, var seed] => () => Fingerprints.Work(kind, int.Parse(seed)),
    [Joints.WorkerArgument, var joint, var every] => () => Joints.Work(joint, int.Parse(every)),
    [Joints.WorkerArgument, var joint, var disturbance, var tenths] =>
        () => Joints.Repeat(joint, disturbance, int.Parse(tenths)),
    [Detours.WorkerArgument, var seed] => () => Detours.Work(int.Parse(seed)),
    [Interruptions.WorkerArgument, var seed] => () => Interruptions.Work(int.Parse(seed)),
    _ => null,
};
if (work is not null)
{
    work();
    return 0;
}

int matches = args.Length > 1 && int.TryParse(args[1], out int count) && count > 0 ? count : 100;
if (args is ["league" or "arcade", _, var rate]) HeadlessMatch.FramesASecond = int.Parse(rate);

(string Name, Action Run)[] sections =
[
    ("window", WindowSpeed.Print),
    ("services", ServicesSpeed.Print),
    ("hub", WindowSpeed.PrintHub),
    ("menus", WindowSpeed.PrintMenus),
    ("roster", WindowSpeed.PrintRoster),
    ("stadiums", WindowSpeed.PrintStadiums),
    ("memory", StadiumMemory.Print),
    ("physics", PhysicsSpeed.Print),
    ("speed", MatchSpeed.Print),
    ("league", () => MatchBalance.PrintEvenTeams(Rulebooks.League, matches)),
    ("arcade", () => MatchBalance.PrintEvenTeams(Rulebooks.Arcade, matches)),
    ("shootout", () => ShootoutBalance.Print(matches)),
    ("fingerprints", () => Fingerprints.Print(args.Length > 1 ? matches : 1)),
    ("interruptions", () => Interruptions.Print(matches)),
    ("meddling", () => MenuMeddling.Print(seeds: args.Length > 1 ? matches : 1)),
    ("detours", () => Detours.Print(args.Length > 1 ? matches : 10)),
    ("restarts", () => Restarts.Print(matches)),
    ("joints", () => Joints.Print([.. args.Skip(1)])),
    ("newcomer", () => NewcomerBalance.Print(matches)),
    ("lessons", () => LessonHabits.Print(args.Length > 1 ? matches : 3)),
    ("ladder", () => NewcomerBalance.PrintLadder(matches)),
    ("sight", () => Sight.Print(matches)),
    ("objectives", () => ObjectiveBalance.Print(matches)),
    ("boss", () => BossBalance.Print(matches)),
    ("bosswindow", WindowSpeed.PrintBoss),
    ("strength", () => MatchBalance.PrintUnevenTeams(matches)),
    ("abilities", () => AbilityBalance.Print(args.Length > 1 ? matches : 60, [.. args.Skip(2)])),
    ("powers", () => PowerWorth.Print([.. args.Skip(1)])),
    ("powershots", () => PowerShots.Print([.. args.Skip(1)])),
    ("powerrushes", () => PowerRushes.Print([.. args.Skip(1)])),
    ("powerswindow", () => WindowSpeed.PrintAbilities([.. args.Skip(1)])),
    ("career", () => Career.Print([.. args.Skip(1)])),
    ("rungs", () => Rungs.Print([.. args.Skip(1)])),
    ("hands", () => HandsReport.Print([.. args.Skip(1)])),
    ("kills", () => Kills.Print(args.Length > 1 ? matches : 200)),
];

var chosen = sections.Where(section => args.Length == 0 || section.Name == args[0]).ToList();
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"usage: bench [{string.Join('|', sections.Select(section => section.Name))}] [matches]");
    return 2;
}
foreach (var section in chosen) section.Run();
return 0;
