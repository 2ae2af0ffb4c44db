using System.Globalization;
using Blueline.Bench;
using Blueline.Tools;
using Nimbar.Native;

// Prints the game's figures, one a line. Without a section's name it lists them.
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

(string Name, string About, Action Run)[] sections =
[
    ("window", "frames a second from the start to the hub and in every stage of a match", WindowSpeed.Print),
    ("hub", "the way from the hub into a match and back", WindowSpeed.PrintHub),
    ("menus", "every menu and popup as it opens", WindowSpeed.PrintMenus),
    ("roster", "a full roster as it scrolls", WindowSpeed.PrintRoster),
    ("stadiums", "every stage of a match in each stadium", WindowSpeed.PrintStadiums),
    ("bosswindow", "the first boss match", WindowSpeed.PrintBoss),
    ("powerswindow", "[power…]: each power, the first time that it is shown",
        () => WindowSpeed.PrintAbilities([.. args.Skip(1)])),
    ("memory", "forty matches in a row: loading times, and what is not given back", StadiumMemory.Print),
    ("services", "how fast the services answer and save", ServicesSpeed.Print),
    ("physics", "how fast bodies are stepped", PhysicsSpeed.Print),
    ("speed", "how fast a match loads and runs without a window", MatchSpeed.Print),
    ("league", "[matches] [frames a second]: equal computers under the league's rules",
        () => MatchBalance.PrintEvenTeams(Rulebooks.League, matches)),
    ("arcade", "[matches] [frames a second]: the same under the arcade's rules",
        () => MatchBalance.PrintEvenTeams(Rulebooks.Arcade, matches)),
    ("strength", "[matches]: computers of unequal strength", () => MatchBalance.PrintUnevenTeams(matches)),
    ("shootout", "[matches]: shootouts by keys and mouse, for quick and slow", () => ShootoutBalance.Print(matches)),
    ("newcomer", "[matches]: the gentlest opponent against a newcomer, and against nobody", () => NewcomerBalance.Print(matches)),
    ("ladder", "[matches]: the newcomer against higher levels", () => NewcomerBalance.PrintLadder(matches)),
    ("lessons", "[matches]: the tutorial match for people with habits", () => LessonHabits.Print(args.Length > 1 ? matches : 3)),
    ("sight", "[matches]: how long a player loses his skater or the puck from view", () => Sight.Print(matches)),
    ("objectives", "[matches]: how far one match leads towards each objective", () => ObjectiveBalance.Print(matches)),
    ("boss", "[matches]: the newcomer against the first boss", () => BossBalance.Print(matches)),
    ("abilities", "[matches] [character…]: what each character's power is worth between computers",
        () => AbilityBalance.Print(args.Length > 1 ? matches : 60, [.. args.Skip(2)])),
    ("powers", "[times] [levels, as 0,4] [first] [power…]: goals that a press is worth; \"first\" is the first ladder",
        () => PowerWorth.Print([.. args.Skip(1)])),
    ("powershots", "[matches] and the same: how often great shots score", () => PowerShots.Print([.. args.Skip(1)])),
    ("powerrushes", "[matches] and the same: what becomes of a harried carrier", () => PowerRushes.Print([.. args.Skip(1)])),
    ("hands", "[places|buttons|matches] [matches] [hands]: what people get who lean, press early and have habits",
        () => HandsReport.Print([.. args.Skip(1)])),
    ("rungs", "[matches] [row…]: the ends of the climbs", () => Rungs.Print([.. args.Skip(1)])),
    ("career", "[start|ladder] [careers], or [days|league|neglect] [days] [careers]: a newcomer's evenings, every match played",
        () => Career.Print([.. args.Skip(1)])),
    ("fingerprints", "[matches]: matches of all kinds as numbers, which a change of play changes",
        () => Fingerprints.Print(args.Length > 1 ? matches : 1)),
    ("interruptions", "[matches]: random input in matches", () => Interruptions.Print(matches)),
    ("meddling", "[seeds]: random input in the menus", () => MenuMeddling.Print(seeds: args.Length > 1 ? matches : 1)),
    ("detours", "[newcomers]: visits to all menus too early", () => Detours.Print(args.Length > 1 ? matches : 10)),
    ("joints", "[tenths of a second] [joint]: the seconds between two screens, disturbed", () => Joints.Print([.. args.Skip(1)])),
    ("restarts", "[kills]: the whole game, killed every minute or two", () => Restarts.Print(matches)),
    ("kills", "[kills]: purchases and saves, killed at any moment", () => Kills.Print(args.Length > 1 ? matches : 200)),
];

if (Array.Find(sections, section => section.Name == args.FirstOrDefault()) is not { Run: { } run })
{
    Console.WriteLine("Usage: bench <section> [its arguments] [as <whose hands>]");
    foreach (var section in sections) Console.WriteLine($"  {section.Name,-14}{section.About}");
    return 2;
}
run();
return 0;
