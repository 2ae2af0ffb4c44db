using Blueline.Desktop;
using Blueline.Platform;

Device.WriteFiguresAlike();
Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException refused)
{
    LastWords.Say(refused.Message);
    return 2;
}

if (options.Help)
{
    LastWords.Answer(Options.HelpText);
    return 0;
}

try
{
    string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
        Environment.SpecialFolderOption.DoNotVerify);
    string dataFolder = Path.Combine(home, "Blueline");
    using var folderLock = new DataFolderLock(dataFolder);
    if (folderLock.IsHeldByAnother)
    {
        LastWords.Say("Blueline is already running.");
        return 1;
    }

    LocalPlatform.ReadAhead(Assets.ContentFolder);
    using var window = new Window(options.Quality);
    var launch = new Launch(window, seed: Random.Shared.Next(), dataFolder, tellsAll: options.Debug);
    if (options.Debug) LocalPlatform.Current.Cloud.HasDebugAccess = true;
    using var speakers = new Speakers();
    Browser.Current.OnPageWanted.Add(window, WebPages.Open);
    World.Current.Scenes.Load(options.Scene);
    window.Run();
    return launch.LoggedAnError ? 1 : 0;
}
catch (Exception fault) when (Explained(fault) is { } explained)
{
    // Whoever was handed the game can't mend its content, of which he may have copied only a part.
    bool wasHandedOn = Directory.Exists(Path.Combine(AppContext.BaseDirectory, "content", "assets"));
    LastWords.Say(explained is ContentException && wasHandedOn
        ? $"A part of the game is missing or damaged. Unpack or copy its whole folder again.\n\n{explained.Message}"
        : explained.Message);
    return 1;
}

// Another may lie around it, as when what the program shares is created, and its own cause within.
static Exception? Explained(Exception? fault) =>
    fault is null or ContentException or PlatformNotSupportedException ? fault : Explained(fault.InnerException);
