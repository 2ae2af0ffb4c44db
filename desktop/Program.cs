using Blueline.Desktop;
using Blueline.Platform;

if (args is not ([] or ["--quality", "low" or "high"]))
{
    Console.Error.WriteLine("Usage: play [--quality low|high]");
    return 2;
}

try
{
    string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
        Environment.SpecialFolderOption.DoNotVerify);
    string dataFolder = Path.Combine(home, "Blueline");
    using var folderLock = new DataFolderLock(dataFolder);
    if (folderLock.IsHeldByAnother)
    {
        Console.Error.WriteLine("Blueline is already running.");
        return 1;
    }

    LocalPlatform.ReadAhead(Assets.ContentFolder);
    using var window = new Window(args is [_, var quality] ? Enum.Parse<DrawingClass>(quality, ignoreCase: true) : null);
    var launch = new Launch(window, seed: Random.Shared.Next(), dataFolder);
    using var speakers = new Speakers();
    World.Current.Scenes.Load(Launch.StartScene);
    window.Run();
    return launch.LoggedAnError ? 1 : 0;
}
catch (Exception fault) when (fault is ContentException or PlatformNotSupportedException)
{
    Console.Error.WriteLine($"Error: {fault.Message}");
    return 1;
}
