using Blueline.Desktop;
using Blueline.Pictures;

var words = args.ToList();
var scenarios = typeof(Scenario).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Scenario)) && !type.IsAbstract)
    .Select(type => (Scenario)Activator.CreateInstance(type)!).OrderBy(scenario => scenario.Name).ToList();

var quality = Enum.Parse<DrawingClass>(TakeOption("--quality", "low"), ignoreCase: true);
int[] size = [.. TakeOption("--size", "1280x720").Split('x').Select(int.Parse)];
string folder = TakeOption("--out", Path.Combine(".build", "pictures")), format = TakeOption("--format", "jpg");
int seed = int.Parse(TakeOption("--seed", "1"));

if (scenarios.Find(scenario => scenario.Name == words.FirstOrDefault()) is not { } chosen)
{
    Console.WriteLine("Usage: take <scenario> [--quality low|high] [--size WxH] [--out folder] [--format jpg|png] [--seed n]");
    scenarios.ForEach(scenario => Console.WriteLine($"  {scenario.Name,-14}{scenario.About}"));
    return 2;
}

using var window = new Window(quality, size[0], size[1]);
var studio = new Studio(window, seed, folder, format);
chosen.Play(studio, [.. words.Skip(1)]);
return studio.LoggedAnError ? 1 : 0;

string TakeOption(string name, string otherwise)
{
    int place = words.IndexOf(name);
    if (place < 0 || place == words.Count - 1) return otherwise;
    string value = words[place + 1];
    words.RemoveRange(place, 2);
    return value;
}
