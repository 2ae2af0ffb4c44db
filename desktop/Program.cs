using Blueline.Desktop;

if (args is not ([] or ["--quality", "low" or "high"]))
{
    Console.Error.WriteLine("Usage: play [--quality low|high]");
    return 2;
}

try
{
    string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
        Environment.SpecialFolderOption.DoNotVerify);
    using var window = new Window(args is [_, var quality] ? Enum.Parse<DrawingClass>(quality, ignoreCase: true) : null);
    var launch = new Launch(window, seed: Random.Shared.Next(), Path.Combine(home, "Blueline"));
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
